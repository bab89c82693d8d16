using Halvorn.Engine.Canvas;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Guidance.News;

/// <summary>The base of widgets that tell one thing, or are hidden.</summary>
public abstract class NewsWidget : ViewModelBehavior, INewsWidget
{
    public int DisplayedItems => Object.ActiveSelf && Object.Find<Element>()!.Interactable ? 1 : 0;

    public virtual bool IsAboutPark => false;

    /// <summary>There is something to tell, and it has been prepared.</summary>
    protected abstract bool HasNews();

    public void CheckForNews() => Show(HasNews());

    protected void Show(bool shown)
    {
        Object.ShowNews(shown);
        Object.Call(nameof(NewsWindow.RefreshWindow));
    }
}
