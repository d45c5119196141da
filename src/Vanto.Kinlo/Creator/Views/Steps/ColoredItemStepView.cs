using VantoKinlo.Creator.Views.Controls;

namespace VantoKinlo.Creator.Views;

/// <summary>The view of a step that offers a list of styles and, independent of it, a wheel of colours.</summary>
public sealed class ColoredItemStepView : ItemStepView, IColoredItemStepView
{
    [Authored] internal WheelView? m_ColorWheel;
    [Authored] internal ColorSample? m_ColorSampler;

    private readonly List<SceneObject> m_Swatches = [];

    public event Action<ICharacterCreatorStepView, int>? ColorOptionDidChange;

    /// <summary>The wheel.</summary>
    public WheelView ColorWheel => this.CachedInChildren(ref m_ColorWheel, includeInactive: true)
        ?? throw new InvalidOperationException($"{this} has no colour wheel.");

    /// <summary>Fills the list with so many options, none of them new.</summary>
    public void InitializeItemOptions(int count, int selectedIndex) => InitializeItemOptions(new CreatorOptionDetail[count], selectedIndex);

    public void InitializeColorOptions(Rgba[] colors, int selectedIndex)
    {
        ClearAllColorOptions();
        while (colors.Length > 0 && m_Swatches.Count < WheelView.VisibleElementCount && m_ColorSampler.IsAlive())
        {
            var isRepeat = m_Swatches.Count > 0;
            foreach (var color in colors)
            {
                var swatch = m_ColorSampler.Clone(Transform);
                swatch.Color = color;
                swatch.Object.SetActive(true);
                ColorWheel.Add(swatch.Object, isRepeat);
                m_Swatches.Add(swatch.Object);
            }
        }

        ColorWheel.DeleteStoredColorOptions();
        SelectColorOption(selectedIndex, animated: false);
    }

    public void SelectColorOption(int index, bool animated) =>
        ColorWheel.SetSelectedObject(m_Swatches.ElementAtOrDefault(index), isAnimated: false);

    public void ClearAllColorOptions()
    {
        ColorWheel.Clear();
        m_Swatches.Clear();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ColorWheel.SelectionDidChange += OnColorPicked;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_ColorWheel?.SelectionDidChange -= OnColorPicked;
    }

    // The wheel names the first swatch of a colour for all its repeats, and that one stands at its place in the palette.
    private void OnColorPicked(SceneObject? swatch)
    {
        if (m_Swatches.IndexOf(swatch!) is >= 0 and var index) ColorOptionDidChange?.Invoke(this, index);
    }
}
