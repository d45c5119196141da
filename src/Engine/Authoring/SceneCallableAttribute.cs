namespace Engine;

/// <summary>Allows content to call a method of a component through a <see cref="SceneEvent"/>; it can call no other.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SceneCallableAttribute : Attribute;
