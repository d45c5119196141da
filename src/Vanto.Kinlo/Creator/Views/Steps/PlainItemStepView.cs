namespace VantoKinlo.Creator.Views;

/// <summary>The view of a step that offers a list and nothing else.</summary>
public sealed class PlainItemStepView : ItemStepView;
