using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Guidance.News;

/// <summary>The base of widgets that tell each thing in a row of its own.</summary>
public abstract class NewsListWidget<TItem, TView> : ViewModelBehavior, INewsWidget where TView : Component
{
    public ListConfig List = null!;

    public int DisplayedItems { get; private set; }

    public virtual bool IsAboutPark => false;

    public void CheckForNews()
    {
        var news = FindNews();
        DisplayedItems = news.Count;
        if (!Object.FindAbove<NewsWindow>()!.IsOpen)
        {
            List.Show<TItem, TView>(news, (row, item) =>
            {
                row.Object.ShowNews(true);
                Show(row, item);
            });
            // An empty list would leave a gap between the others.
            Object.ActiveSelf = news.Count > 0;
        }
        Object.Call(nameof(NewsWindow.RefreshWindow));
    }

    protected abstract IReadOnlyList<TItem> FindNews();

    protected abstract void Show(TView row, TItem item);
}
