import { capitalise } from '../text.ts'
import type { OptionItem } from './catalogue.ts'

/** The genera that are offered first, then all others by name. */
const keys = `
  alocasia anthurium hoyas monstera philodendron rhaphidophora scindapsus syngonium
  abeliophyllum abelmoschus abies abobra abroma abronia abrophyllum abrus abutilon acacia acaena acalypha acampe
  acanthocereus acantholimon acanthophoenix acanthostachys acanthus acca acer achillea achimenes achlys acineta
  aciphylla acis ackama acoelorrhaphe acokanthera aconitum acorus acradenia acrocomia acronychia acrophyllum actaea
  actinidia actinotus adenandra adenanthera adenia adenium adenocarpus adenostoma adonis adoxa adromischus aechmea
  aegilops aegle aeglopsis aegopodium aeollanthus aeonium aerangis aeranthes aerides aerva aeschynanthus aesculus
  aethionema aethusa aframomum agalmyla aganisia aganosma agapanthus agapetes agastache agathis agathosma agave
  ageratina ageratum aglaia aglaonema agonis agoseris agrimonia agrostemma agrostis aichryson ailanthus aiphanes aira
  ajania ajuga akebia alangium albuca alcea alchemilla aletris aleurites alisma alkanna alliaria allium alloplectus
  alnus aloe aloinopsis alopecurus alphitonia alseuosmia alsobia alternanthera althaea alyogyne alyssum alyxia
  amaranthus amaryllis ambrosia amelanchier ammi ammobium ammocharis ammophila amomum amomyrtus amorpha amorphophallus
  ampelopsis anacampseros anacamptis anacardium anacyclus anagyris ananas anaphalis anastatica anchusa andira andrachne
  andromeda andropogon androsace androstephium anemanthele anemarrhena anemone anemonopsis anemopaegma anemopsis anethum
  angelica angelonia angophora angraecum ania anigozanthos anisodontea anisotome annona anoda anoectochilus anopterus
  anredera antennaria anthemis anthericum anthoxanthum anthriscus anthyllis antiaris anticlea antidesma antigonon
  antirrhinum anubias aotus aphanostephus aphelandra aphyllanthes apios apium aplectrum apocynum aponogeton aptenia
  aquilegia arabidopsis arabis arachis arachnis aralia araucaria arbutus archontophoenix arctium arctostaphylos
  arctotheca arctotis ardisia areca arenaria arenga arethusa argania argemone argyranthemum argyreia argyrocytisus
  argyroderma ariocarpus arisaema arisarum aristea aristolochia armeria armoracia arnebia arnica aronia arpophyllum
  arracacia arrhenatherum artabotrys artemisia arthrocereus arthropodium artocarpus arum aruncus arundinaria arundo
  asarina asarum asclepias asimina asparagus asperugo asperula asphodeline asphodelus aspidistra astartea astartoseris
  astelia aster asteranthera asteropeia astilbe astilboides astraea astragalus astrantia astroloba astrophytum astydamia
  asyneuma atalantia athamanta athenaea atherosperma athrotaxis atriplex atropa attalea aucuba aurinia austrocedrus
  austrocylindropuntia austroderia avena azolla azorella azorina aztekium babiana baccharis bacopa bactris bahiella
  balaka ballota balsamorhiza bambusa baphia baptisia barbarea basella bellis bellium benitoa bentleya berberidopsis
  berberis berenice beta betonica betula bia biarum bidens bifrenaria biophytum biscutella bistorta bixa blyxa bolax
  bombax borago borassus bothriochloa brabejum brachychiton brachyglottis brachypodium brachyscome brassica briza bromus
  brosimum bryonia buglossoides bulbine bulbinella bulbophyllum bunium buphthalmum bupleurum bursaria butia butomus
  buxus byblis cabomba caiophora cajanus cakile caladium calamagrostis calamus calanthe calathea calceolaria calendula
  calla calliandra callicarpa callicoma callirhoe callisia callistemon callistephus callitriche callitris calluna
  calocedrus calocephalus calochortus calodendrum calophaca calophyllum calopogon calothamnus calotropis caltha
  calycanthus calypso calystegia calytrix camassia camonea campanula camphorosma campsidium campsis cananga canarina
  canavalia canella canistrum canna cannabis cannomois cantua capelio capparis capsicum caragana caralluma cardamine
  cardiocrinum cardiospermum carduncellus carduus carex carica carissa carpentaria carpinus carpobrotus carpodetus
  carthamus carum carya caryopteris caryota cassia cassiope castanea castanopsis castanospermum casuarina catalpa
  catananche catasetum catha catharanthus caulophyllum ceanothus cecropia cedrela cedronella cedrus ceiba celastrus
  celmisia celosia celtis centaurea centaurium centauropsis centaurothamnus centradenia centranthus centropogon
  centrosema cephalanthus cephalaria cephalocereus cephalostachyum cephalotaxus cephalotus cerastium ceratonia
  ceratopetalum ceratophyllum ceratostigma ceratozamia cerbera cercidiphyllum cercis cercocarpus cereus cerinthe
  ceropegia ceroxylon cestrum chaenomeles chaenorhinum chaenostoma chaerophyllum chamaebatia chamaecyparis chamaecytisus
  chamaedaphne chamaedorea chamaelirium chamaemelum chamaeranthemum chamaerops chamelaucium chasmanthe chasmanthium
  chelidonium chelone chelonopsis chenopodium chiastophyllum chiliotrichum chilopsis chimaerochloa chimaphila
  chimonanthus chimonobambusa chiococca chionanthus chionochloa chionophila chironia chlidanthus chloraea chloranthus
  chloris chlorogalum chlorophytum chorizema chrozophora chrysanthemum chrysobalanus chrysocoma chrysogonum chrysolepis
  chrysopsis chrysosplenium chrysothamnus chusquea chysis cicer cicerbita cichorium cicuta cineraria cinnamomum cipura
  circaea circaeaster cirrhaea cirsium cissus cistus citharexylum citropsis citrullus citrus cladanthus cladium
  cladrastis cleistocactus clematis clematoclethra cleome clerodendrum clethra clianthus clitoria clymenia cneorum
  cnicus coccinia coccoloba coccothrinax cocculus cochlearia cochliostema cochlospermum cocos codiaeum codonanthe
  codonopsis coelia coelogyne coffea coix cola colchicum coleonema coleotrype coleus collomia colocasia colutea comarum
  combretum comesperma conandron conicosia conium conophytum consolida convallaria convolvulus copaifera copiapoa
  coprosma coptis corchorus cordyline corema coreopsis coriandrum coriaria cornus corokia coronilla cortaderia
  coryanthes corydalis corylopsis corylus corymbia corynocarpus corypha coryphantha cosmos costus cotinus cotoneaster
  cotula cotyledon coutarea crambe craspedia crassula crataegus cremanthodium crepis crinodendron crinum crithmum
  crocosmia crocus crossandra crotalaria croton crucianella crupina cryptantha cryptanthus cryptocoryne cryptomeria
  cryptostegia ctenanthe cucumis cucurbita cuminum cunila cuphea cupressus curculigo curcuma cuscuta cyananthus cyanella
  cyanotis cyathodes cycas cyclamen cyclanthera cyclanthus cyclopia cycnoches cydonia cylindropuntia cymbalaria
  cymbidium cymbopogon cymodocea cynanchum cynara cynodon cynoglossum cynosurus cypella cyperus cyphostemma cypripedium
  cyrtanthus cyrtopodium cyrtostachys cytisus dacrydium dactylicapnos dactylis dactylorhiza daemonorops dais damasonium
  danae danais daphne daphniphyllum dasiphora dasylirion datisca datura daucus decazyx decodon decumaria deianira
  deidamia deinanthe delonix delosperma delostoma delphinium dendrobium dendrocalamus dendrochilum dendromecon
  dendropanax denmoza derris desmanthus desmodium desmoncus deverra dianella dianthus diapensia diascia dicentra
  dichelostemma dichondra dichorisandra dichroa dicliptera dicranostigma dictamnus dictyosperma didymocarpus
  diegodendron dierama dietes digitalis digitaria dimorphotheca dionaea dionysia dioon diosma diospyros dipcadi
  diphylleia diplarrena diploglottis dipsacus dipteronia dirca disa disanthus discaria dischidia discocactus diselma
  disocactus disporopsis disporum distylium diuris docynia dolichandra dolichos donax doronicum doryanthes dovyalis
  draba dracaena dracocephalum dracophyllum dracula dracunculus drimia drimiopsis drimys drosanthemum drosera dryadella
  dryas drypis durio dyschoriste dysosma dysoxylum ebenus ecballium eccremocarpus echidnopsis echinacea echinocactus
  echinocereus echinochloa echinocystis echinodorus echinops echinopsis echites echium edraianthus eidothea elaeagnus
  elaeis elaeocarpus elaeodendron elatine elatostema elegia elettaria eleusine eleutherococcus elleanthus elodea elymus
  embothrium emilia emmenanthe emmenopterys empetrum encelia encephalartos encyclia enkianthus ensete entada entelea
  eomecon epacris ephedra epidendrum epigaea epilobium epimedium epipactis epiphyllum epipremnum episcia epithelantha
  eragrostis eranthemum eranthis erato eremaea eremanthus eremophila eremurus erepsia eria erica erigenia erigeron
  erinacea erinus eriobotrya eriocephalus eriogonum eriope eriophorum eriophyllum eriopidion eriopsis eriostemon
  eritrichium erlangea erodium eruca erycina eryngium erysimum erythrina erythronium erythroxylum eucalyptus eucharis
  eucnide eucomis eucommia eucryphia eulophia euodia euonymus eupatorium euphorbia euphrasia euphrosyne euptelea eurya
  euryale eurybia euryops eustoma eustrephus eutaxia euterpe euthamia eutrochium evolvulus exacum exochorda fagopyrum
  fagus farfugium fascicularia fatsia faucaria felicia fenestraria ferocactus feroniella ferula festuca ficaria ficus
  filago filipendula foeniculum fokienia fragaria frangula fraxinus freya fritillaria fumaria gaiadendron galactites
  galanthus galax galeandra galega galeopsis galium gasteria gastrochilus geissorhiza geitonoplesium gelsemium genipa
  genista geogenanthus geonoma geranium geum gevuina gibbaeum ginkgo gladiolus glandora glaucidium glaucium glebionis
  glechoma gliricidia globba globularia gloriosa glottiphyllum glumicalyx glyceria glycine glycosmis glycyrrhiza
  glyptostrobus gnaphalium gnidia gomphocarpus gompholobium gomphrena goniolimon gossypium grammatophyllum graptopetalum
  graptophyllum gratiola gymnadenia gymnocalycium gymnocladus gynerium gynura gypsophila habenaria habranthus haemanthus
  haematoxylum hakonechloa halimium halimodendron hamadryas hamamelis haplopappus harpephyllum hebanthe hedeoma hedera
  hedychium hedyotis hedysarum hedyscepe helenium heliamphora helianthella helianthemum helianthus helichrysum
  helicodiceros heliconia helictotrichon heliophila heliopsis heliotropium helleborus hellenocarum helonias heloniopsis
  hemerocallis hemiandra hemigraphis hemiptelea hepatica heptacodium heracleum herniaria herpolirion hesperaloe
  hesperantha hesperis hesperocallis heteranthera heterocentron heteromeles heterospathe heterotheca hevea hibiscus
  hieracium hierochloe himalayacalamus hippeastrum hippobroma hippocrepis hippophae hippuris hoheria holcus holodiscus
  homalanthus homalomena hordeum horminum howea humulus hura hyacinthella hyacinthoides hyacinthus hydrangea hydrastis
  hydriastele hydrilla hydrocharis hydrocleys hydrocotyle hydrolea hydrophyllum hygrophila hylocereus hylomecon
  hylotelephium hymenaea hymenocallis hymenosporum hymenoxys hyophorbe hyoscyamus hypericum hyphaene hypocalymma
  hypochaeris hypoestes hypoxis hyssopus iberis ibicella ichtyoselmis ilex illicium impatiens indigofera indocalamus
  inga inula io iochroma iogeton ionopsidium ionopsis ipheion iphigenia ipomoea ipomopsis irenepharsus iresine iris
  isatis ismene isolepis isopogon isopyrum isotoma itea ixia ixiolirion ixora jaborosa jacaranda jacmaia janusia jasione
  jasminum jatropha juania juglans juncus juniperus kadsura kalanchoe kalopanax kigelia kirengeshoma lablab laburnum
  lacaena lachnanthes lactuca lagarosiphon lagarostrobos lagenandra lagenaria lagotis lagurus lamium lampranthus
  lamprocapnos lantana lapsana larix laserpitium latania lathraea lathyrus laurelia laureliopsis laurus lavandula lemna
  lens leonotis leontice leontodon leontopodium leonurus lepidium lepidozamia lepismium leptinella leptodermis
  leptopyrum leptospermum leptotes lethia leucadendron leucaena leucanthemum leucheria leucocoryne leucocrinum
  leucogenes leucojum leucopogon leucosceptrum leucospermum leucothoe levisticum leymus liatris libocedrus licuala
  ligularia ligusticum ligustrum lilium limnanthes limnobium limnocharis limonium linanthus linaria linum liparis
  liquidambar liriodendron liriope litchi lithocarpus lithodora lithophragma lithops lithospermum lithraea litsea loasa
  lobularia lolium lomandra lomatia lomatium lonas lonchocarpus lophomyrtus lophophora lophospermum lordhowea
  loropetalum lotus luculia ludisia luffa luma lunaria lupinus luzula lycaste lycianthes lycium lycopus lysichiton
  lysionotus lythrum machaeranthera machaonia macradenia macrozamia madhuca madia maesa magdalenaea maianthemum
  maihuenia malachra mallotus malope malus malva malvastrum malvaviscus mammea mammillaria mandragora mangifera manihot
  manilkara manulea margyricarpus marrubium mascarenhasia matricaria mauritia maxillaria mayaca maytenus mazus
  meconopsis medeola medicago medusagyne medusandra medusantha medusanthera megahertzia megaskepasma melaleuca
  melampodium melanthium melasphaerula melastoma melia melianthus melica melicoccus melicope melicytus melilotus melinis
  meliosma melissa melittis melliodendron melocactus melothria menispermum mentha menyanthes mercurialis merope meryta
  mesembryanthemum metrosideros meum micranthemum microbiota microcachrys microglossa milium mimosa mimulus mimusops
  mirabella mirabilis miscanthus mitella mitraria molopospermum moluccella momordica monanthes moneses morinda moringa
  mormodes morus moscharia mucuna mukdenia mulgedium musa muscari mussaenda myoporum myosotidium myosotis myosurus
  myrica myricaria myriocephalus myriophyllum myristica myrmecodia myroxylon myrrhis myrsine myrtillocactus myrtus
  mystacidium najas nandina nannorrhops napaea napeanthus narcissus narthecium nassella nasturtium nauclea nautilocalyx
  nelumbo nemastylis nematanthus nemesia nemophila neolitsea nepenthes nepeta nephthytis neptunia nerine nerium nertera
  nidularium nigella niphaea nipponanthemum nolana nothofagus notholirion notholithocarpus nothoscordum notylia nuphar
  nyctanthes nymphaea nymphoides nyssa oberonia oberonioides ochna ocimum ocotea octomeria odontadenia odyssea oenanthe
  oenocarpus oenothera olea olsynium omphalea omphalodes omphalogramma oncidium oncoba onobrychis ononis onopordum
  onosma ophiopogon ophrys oplismenus oplopanax opopanax opuntia orbea orchis oreocereus oreopanax orestias origanum
  orixa ormosia ornithogalum orobanche orontium orostachys oroxylum oroya orphium orthaea orthocarpus orthophytum
  orthosia orthrosanthus orychophragmus oryza osmanthus osteomeles osteospermum ostrya ostryopsis osyris otatea othonna
  ottelia oxalis oxera oxydendrum oxylobium oxypetalum oxyria oxytropis oziroe ozothamnus pachira pachycereus
  pachycormus pachyphragma pachyphytum pachypodium pachyrhizus pachysandra pachystachys pachystegia paederia paeonia
  palaquium paliavana paliurus panax pancratium pandanus pandorea panicum papaver paphia paphinia paphiopedilum
  paraquilegia paraserianthes parietaria paris parnassia parochetus paronychia parthenice parthenium parthenocissus
  pasithea paspalum passiflora pastinaca pavetta paxistima pedicularis pediocactus pelargonium pelecyphora peltandra
  peltaria peltoboykinia peltophorum penelopeia peniocereus pennisetum penstemon pentaglottis pentas peperomia
  pericallis perilla periploca peristeria peristrophe persea persicaria petasites petrocallis petrocosmea petromarula
  petrophile petrophytum petrorhagia petroselinum petunia peucedanum peumus phacelia phaedranassa phaius phalaenopsis
  phalaris phaseolus phebalium phellodendron philesia phillyrea philotheca philyra phleum phlomis phlox phoebanthus
  phoebe phoenix pholidota phormium photinia phragmipedium phragmites phuopsis phygelius phyla phylica phyllagathis
  phyllanthus phyllis phyllocladus phyllodoce phyllostachys physalis physaria physocarpus physochlaina physoplexis
  physostegia phytelephas phyteuma phytolacca picea picrasma pieris pilea pilosella pilosocereus pimelea pimenta
  pimpinella pinanga pinguicula pinus piper piptadenia piptanthus piscidia pistacia pistia pisum pithecellobium
  pittosporum plagianthus plagiobothrys plantago platanus platycarya platycladus platycodon platystemon plectranthus
  pleioblastus pleione pleiospilos pleurothallis plumbago poa podachaenium podalyria podocarpus podolepis podophyllum
  podranea pogonatherum pogonia pogostemon polemonium poliothyrsis polygala polygonatum polygonum polylepis polymnia
  polyscias polyspora polystachya pomaderris populus porana portulaca portulacaria posidonia posoqueria potamogeton
  potentilla pothos pouteria premna prenanthes primula primulina proboscidea procris promenaea prometheum prosartes
  proserpinaca prosopis prospero prostanthera protea prumnopitys prunella prunus psammophora pseuderanthemum
  pseudocydonia pseudofumaria pseudogynoxys pseudolarix pseudopanax pseudophoenix pseudosasa pseudotsuga pseudowintera
  psidium psophocarpus psoralea psychotria ptelea pteridophyllum pterocarya pteroceltis pterocephalus pterospermum
  pterostyrax ptychosperma pulicaria pulmonaria pulsatilla punica puya pycnanthemum pycnostachys pyracantha pyrola
  pyrostegia pyrus pyxidanthera quercus quillaja ranunculus raphanus raphia ravenala renanthera reseda restio retama
  rhabdothamnus rhamnus rhaphiolepis rhaphithamnus rhapidophyllum rhapis rheum rhexia rhinanthus rhipsalis rhodanthe
  rhodanthemum rhodiola rhodochiton rhodocoma rhododendron rhodohypoxis rhodomyrtus rhodospatha rhodothamnus rhodotypos
  rhoicissus rhombophyllum rhopalostylis rhus rhynchelytrum rhyncholaelia rhynchosia rhynchostylis ribes ricinus
  ripogonum robinsonia rockinghamia romulea rorippa rosa rosselia rosularia rotala roupala rubia rubus rumex ruscus ruta
  sabal sabazia saccharum saccolabium sagina sagittaria salacia salicornia salix salpichroa salpiglossis salsola salvia
  samanea sambucus samolus sanguinaria sanguisorba sanicula santalum santolina sapindus sapium saponaria saraca
  sarcocaulon sarcochilus sarcococca sarcostemma saruma sasa sassafras satureja satyria satyrium sauromatum saururus
  saxifraga scabiosa scadoxus schima schinus schisandra schismatoglottis schizachyrium schizanthus schizocodon
  schizolobium schizopetalon schizophragma sciadopitys scilla scirpus scleranthus sclerocactus scoliopus scolopia
  scolymus scopelogena scorpiurus scorzonera scrophularia scutellaria scuticaria scyphanthus scyphostegia secale sechium
  securidaca securigera sedum selago selenia selenicereus selenipedium selinum semele semiaquilegia semiarundinaria
  sempervivum senecio senna serapias sericocarpus serissa serratula sesamum sesbania seseli setaria sibiraea sicana
  sicyos sida sidalcea siderasis sideritis sideroxylon siegfriedia silene silphium silybum simethis sinapis sinobambusa
  sinomenium siphocampylus sisymbrium sisyrinchium sium skimmia smilax smyrnium solanum soldanella solidago sonchus
  sonerila sophora sorbaria sorbus sorghum sparaxis sparganium spartium spathiphyllum spathodea spathoglottis speirantha
  sphaeralcea spilanthes spinacia spiraea spiranthes spondias spyridium stachys stachytarpheta stachyurus staphylea
  stelis stellaria stenandrium stenanthium stenocactus stenocarpus stenocereus stenoglottis stenospermation stenotaphrum
  stephanotis sterculia stictocardia stigmaphyllon stipa stomatium stratiotes streptocarpus streptopus streptosolen
  strobilanthes stromanthe strombocactus strongylodon strophanthus strychnos stylidium stylophorum styphnolobium styrax
  succisa swida syagrus sycopsis symphoricarpos symphyotrichum symphytum symplocarpus symplocos synechanthus syneilesis
  syringa syzygium tabebuia tacca tagetes taiwania talinum tamarindus tamarix tanacetum tapeinochilos taraxacum taxodium
  taxus tecoma tectona telephium tellima telopea telosma tephrosia terminalia tetracentron tetraclinis tetradium
  tetragonia tetragonolobus tetranema tetrapanax tetrastigma tetratheca teucrium thalassia thalassodendron thalictrum
  thamnocalamus thaumasianthes thelesperma thelocactus theobroma thermopsis thesium thespesia thladiantha thlaspi
  thrinax thuja thujopsis thymus thysanotus tiarella tibouchina tigridia tilia tipuana titanopsis tithonia tococa
  tolumnia toona trachelium trachelospermum trachycarpus trachymene trachystemon tragopogon trapa trichilia
  trichodiadema tricholaena trichopilia trichosanthes trichostema tricyrtis tridax trifolium trigonella trilisa trillium
  triosteum triphasia triplaris tripleurospermum tripogandra tripterygium trisetum tristagma triteleia trithrinax
  triticum tritonia tritoniopsis trochodendron trollius tropaeolum tsuga tuberaria tulipa tussilago typha typhonium ugni
  ulex ullucus ulmus umbellularia umbilicus uniola unxia urceolina urera urtica utricularia uvaria uvularia vaccaria
  vaccinium valeriana valerianella vallaris vanda vandopsis vanilla veratrum verbascum verbena verbesina verticordia
  viburnum vicia vinca vincetoxicum viola viscum vitex vitis wollemia xantheranthemum xanthisma xanthoceras
  xanthocyparis xanthorhiza xanthorrhoea xanthosoma xeranthemum xerochrysum xerophyllum xylobium yucca yushania zamia
  zamioculcas zanthoxylum zea zelkova zemisia zephyra zephyranthes zigadenus zingiber zizania ziziphus zygopetalum`
  .trim()
  .split(/\s+/)

/** Labels are names, not text keys. */
export const genusOptions: readonly OptionItem[] = keys.map(key => ({ key, label: capitalise(key) }))

/** They are offered first. */
export const featuredGenera = genusOptions.slice(0, 8)

/** The name of a stored genus; nothing for one that a seller typed and the list lacks. */
export const getGenusLabel = (key?: string | null) => (key && keys.includes(key) ? capitalise(key) : undefined)

/** Who follows so many counts as following all. */
const many = 20
export const followsAll = (genera: readonly string[]) => genera.length >= many

/** The key under which a typed genus is stored, so that it meets the same genus of the list. */
export const toGenusKey = (typed: string) => typed.trim().toLowerCase()
