using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Marvet.Services.Utility;

namespace Halvorn.Fennic.Ui.Kit.Lists;

/// <summary>Shows things in a list. Views are made as they are needed, and hidden for another time when they are not.</summary>
public sealed class ListProvider<TItem, TView> where TView : Component
{
    private readonly ListConfig config;
    private readonly List<TView> views;

    public ListProvider(ListConfig config)
    {
        this.config = config;
        views = [.. Components];
    }

    /// <summary>Shows a thing in its view.</summary>
    public Action<TView, TItem>? UpdateDelegate { get; set; }

    /// <summary>The same for those who ask for the number of the thing too.</summary>
    public Action<TView, TItem, int>? UpdateWithIndexDelegate { get; set; }

    /// <summary>All views, also the hidden ones.</summary>
    public IEnumerable<TView> Components => config.Object.Children.Select(static child => child.Find<TView>()).OfType<TView>();

    public void UpdateData(IEnumerable<TItem> datas)
    {
        var shown = config.MaxSize < 1 ? datas : datas.Take(config.MaxSize);
        if (config.Object.Find<RowList>() is { } rows)
        {
            TItem[] items = [.. shown];
            rows.Show(items.Length, (row, number) => Update(row.Find<TView>()!, items[number], number));
        }
        else UiExtensions.UpdateUiList(Create, config.Object, shown, views, Update, cacheRenderers: true, activateCachedRenderers: true);
    }

    private TView Create(SceneObject above) => config.Prefab!.Create(above).Find<TView>()!;

    private void Update(TView view, TItem item, int number)
    {
        UpdateDelegate?.Invoke(view, item);
        UpdateWithIndexDelegate?.Invoke(view, item, number);
    }
}
