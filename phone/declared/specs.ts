import { createRequire } from 'node:module'
import { join } from 'node:path'
import type { Platform } from '../../scripts/build.ts'
import { type Package, packages } from './packages.ts'
import { anything, nothing, optional, promise, type Shape } from './shape.ts'

/** What the generator tells of a type, as far as it is read here. */
interface Annotation {
  readonly type: string
  readonly name?: string
  readonly typeAnnotation?: Annotation
  readonly elementType?: Annotation
  readonly properties?: readonly Property[]
  readonly params?: readonly Property[]
  readonly returnTypeAnnotation?: Annotation
}
interface Property {
  readonly name: string
  readonly optional?: boolean
  readonly typeAnnotation: Annotation
}
interface ModuleSpec {
  readonly type: 'NativeModule'
  readonly moduleName: string
  readonly excludedPlatforms?: readonly string[]
  readonly aliasMap: Readonly<Record<string, Annotation>>
  readonly spec: {
    readonly methods: readonly Property[]
    readonly eventEmitters?: readonly { readonly name: string }[]
  }
}
interface ComponentSpecs {
  readonly type: 'Component'
  readonly components: Readonly<Record<string, { readonly props: readonly Property[] }>>
}
interface Generator {
  combineSchemasInFileList: (
    folders: readonly string[],
    platform: Platform,
    exclude: RegExp,
    name: string,
  ) => { readonly modules: Readonly<Record<string, ModuleSpec | ComponentSpecs>> }
}

const simple: Readonly<Record<string, Shape>> = {
  StringTypeAnnotation: { is: 'text' },
  StringLiteralTypeAnnotation: { is: 'text' },
  StringEnumTypeAnnotation: { is: 'text' },
  NumberTypeAnnotation: { is: 'number' },
  DoubleTypeAnnotation: { is: 'number' },
  FloatTypeAnnotation: { is: 'number' },
  Int32TypeAnnotation: { is: 'number' },
  BooleanTypeAnnotation: { is: 'yes or no' },
  FunctionTypeAnnotation: { is: 'function' },
  ArrayTypeAnnotation: { is: 'list' },
  GenericObjectTypeAnnotation: { is: 'record' },
  VoidTypeAnnotation: nothing,
}

const shapesIn = (aliases: ModuleSpec['aliasMap']) => {
  const fieldsOf = (properties: readonly Property[] = []) =>
    Object.fromEntries(properties.map(property => [property.name, shapeOf(property)]))
  const shapeOf = ({ optional: canMiss, typeAnnotation }: Omit<Property, 'name'>): Shape =>
    canMiss ? optional(read(typeAnnotation)) : read(typeAnnotation)
  const read = (annotation: Annotation = { type: '' }): Shape => {
    switch (annotation.type) {
      case 'NullableTypeAnnotation':
        return optional(read(annotation.typeAnnotation))
      case 'PromiseTypeAnnotation':
        return promise(read(annotation.elementType))
      case 'TypeAliasTypeAnnotation':
        return read(aliases[annotation.name ?? ''])
      case 'ObjectTypeAnnotation':
        return { is: 'record', fields: fieldsOf(annotation.properties) }
      default:
        return simple[annotation.type] ?? anything
    }
  }
  return { read, shapeOf, fieldsOf }
}

export interface Method {
  readonly takes: readonly Shape[]
  readonly gives: Shape
}
export interface NativeModule {
  readonly methods: Readonly<Record<string, Method>>
  readonly events: readonly string[]
}

function readModule({ aliasMap, spec }: ModuleSpec): NativeModule {
  const { read, shapeOf } = shapesIn(aliasMap)
  const methods = spec.methods.map(({ name, typeAnnotation }) => {
    const call = typeAnnotation.typeAnnotation ?? typeAnnotation
    return [name, { takes: (call.params ?? []).map(shapeOf), gives: read(call.returnTypeAnnotation) }] as const
  })
  return { methods: Object.fromEntries(methods), events: spec.eventEmitters?.map(({ name }) => name) ?? [] }
}

const foldersOf = ({ name, folder, codegenConfig }: Package) =>
  name === 'react-native'
    ? [join(folder, 'src/private'), join(folder, 'Libraries')]
    : [join(folder, codegenConfig?.jsSrcsDir ?? '')]

/** The modules and views that packages declare for React Native's generator, which writes the native side from it. */
export function readSpecs(platform: Platform) {
  const generator: Generator = createRequire(import.meta.url)(
    '@react-native/codegen/lib/cli/combine/combine-js-to-schema.js',
  )
  const other = platform === 'ios' ? 'iOS' : 'android'
  const modules: Record<string, NativeModule> = {}
  const views: Record<string, Readonly<Record<string, Shape>>> = {}
  for (const part of packages.filter(({ codegenConfig }) => codegenConfig)) {
    const schema = generator.combineSchemasInFileList(foldersOf(part), platform, /__tests__|jest/, part.name)
    for (const spec of Object.values(schema.modules)) {
      if (spec.type === 'Component')
        for (const [name, { props }] of Object.entries(spec.components)) views[name] = shapesIn({}).fieldsOf(props)
      // Those in C++ are the same on both platforms, whatever their name says.
      else if (spec.moduleName.endsWith('Cxx') || !spec.excludedPlatforms?.includes(other))
        modules[spec.moduleName] = readModule(spec)
    }
  }
  return { modules, views }
}
