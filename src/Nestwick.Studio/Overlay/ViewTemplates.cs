namespace Nestwick.Studio;

/// <summary>Some templates of views. The <see cref="OverlayChapter"/> finds every class of this kind by itself.</summary>
internal abstract class ViewTemplates
{
    /// <summary>The templates, each named after the referenceable view type that it shows.</summary>
    public abstract IEnumerable<Sketch> Make();
}
