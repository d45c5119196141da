namespace VantoLocalization;

/// <summary>An asset of any type for each language.</summary>
public sealed class LocalizedResourceReference : LocalizedResourceReference<Node>;

/// <summary>A sound for each language.</summary>
public sealed class LocalizedAudioClipReference : LocalizedResourceReference<SoundClip>;

/// <summary>A mesh for each language.</summary>
public sealed class LocalizedMeshReference : LocalizedResourceReference<TriangleMesh>;

/// <summary>A template for each language.</summary>
public sealed class LocalizedTemplateReference : LocalizedResourceReference<SceneObject>;
