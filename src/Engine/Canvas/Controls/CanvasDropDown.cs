namespace Engine;

/// <summary>A control that shows one of some options, and at a click the list of all, over everything else on its canvas.</summary>
public sealed class CanvasDropDown : CanvasControl
{
    [Authored] private List<string> m_Options = [];
    [Authored] private int m_SelectedIndex;
    [Authored] private CanvasText? m_Caption;
    [Authored] private SceneObject? m_ListTemplate;
    [Authored] private SceneEvent<int> m_Changed = new();

    private SceneObject? m_OpenList;

    /// <summary>What can be chosen; setting it closes the list and leaves the index as it is.</summary>
    public IReadOnlyList<string> Options
    {
        get => m_Options;
        set
        {
            m_Options = [.. value];
            Hide();
            ShowCaption();
        }
    }

    /// <summary>Which option is chosen; setting another one raises <see cref="Changed"/> just as choosing it does.</summary>
    public int SelectedIndex
    {
        get => m_SelectedIndex;
        set
        {
            if (!Store(ref m_SelectedIndex, value)) return;
            ShowCaption();
            m_Changed.Raise(value);
        }
    }

    /// <summary>The element that shows the chosen option.</summary>
    public CanvasText? Caption { get => m_Caption.OrNull(); set => m_Caption = value; }

    /// <summary>An inactive child that looks as the list does. The button in it, with its text, is repeated for each option.</summary>
    public SceneObject? ListTemplate { get => m_ListTemplate.OrNull(); set => m_ListTemplate = value; }

    /// <summary>Raised with the new index.</summary>
    public SceneEvent<int> Changed => m_Changed;

    /// <summary>Whether the list shows.</summary>
    public bool IsOpen => m_OpenList.IsAlive();

    /// <summary>Opens the list, until an option or anything beside it is clicked.</summary>
    public void Show()
    {
        if (IsOpen || !AcceptsInput || ListTemplate is not { } template || this.GetInParents<Canvas>()?.Root is not { } canvas) return;
        m_OpenList = new SceneObject("Drop-down list", canvas.Transform) { RenderLayer = Object.RenderLayer };
        var beside = m_OpenList.Add<CanvasImage>();
        beside.Color = Rgba.Clear;
        beside.Area.Stretch();
        m_OpenList.Add<CanvasButton>().Clicked.Add(Hide);

        var list = template.Clone(template.Transform.Parent);
        var (area, place) = (list.GetOrAdd<CanvasRect>(), list.Transform.Position);
        var size = area.Size;
        area.AnchorMin = area.AnchorMax;
        area.SizeDelta = size;
        list.Transform.SetParent(m_OpenList.Transform, keepScenePose: true);
        list.Transform.Position = place;
        if (list.GetInChildren<CanvasButton>(includeInactive: true) is { } row) AddRows(row);
        list.SetActive(true);
    }

    /// <summary>Closes the list.</summary>
    public void Hide()
    {
        m_OpenList.OrNull()?.Destroy();
        m_OpenList = null;
    }

    protected override void OnClicked() => Show();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowCaption();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Hide();
    }

    private void AddRows(CanvasButton template)
    {
        foreach (var (index, option) in m_Options.Index())
        {
            var row = template.Object.Clone(template.Transform.Parent);
            row.GetInChildren<CanvasText>()?.Text = CanvasText.Escape(option);
            row.Get<CanvasButton>()?.Clicked.Add(() =>
            {
                Hide();
                SelectedIndex = index;
            });
        }

        template.Object.SetActive(false);
    }

    private void ShowCaption() => Caption?.Text = CanvasText.Escape(m_Options.ElementAtOrDefault(m_SelectedIndex) ?? "");
}
