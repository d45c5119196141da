namespace VantoStore;

public partial class View : IViewAutomation
{
    public virtual int NumberOfPages => 1 + Listeners.Sum(listener => listener.GetNumberOfPages());

    public virtual void InitializeDummyValues() => Listeners.ForEach(listener => listener.OnInitializeDummyValues(this));

    public virtual IEnumerator ShowPage(int pageIndex)
    {
        var page = pageIndex - 1;
        foreach (var listener in Listeners)
        {
            var count = listener.GetNumberOfPages();
            if (count <= 0) continue;
            if (page >= count)
            {
                page -= count;
                continue;
            }

            listener.OnShowPage(this, Math.Max(page, 0));
            if (pageIndex > 0) yield break;
        }
    }
}
