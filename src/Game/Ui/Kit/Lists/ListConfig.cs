using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Lists;

/// <summary>Makes the group that it stands in a list, with a view for each thing.</summary>
public sealed class ListConfig : Component
{
    private object? provider;

    /// <summary>What a view is made of. In a <see cref="Halvorn.Engine.Canvas.Widgets.RowList"/> that is its row.</summary>
    public Template? Prefab { get; set; }

    /// <summary>No more things than that are shown; below 1, all of them are.</summary>
    public int MaxSize { get; set; } = -1;

    /// <summary>Shows these things, each in a view of its own.</summary>
    public ListProvider<TItem, TView> Show<TItem, TView>(IEnumerable<TItem> items, Action<TView, TItem> show) where TView : Component
    {
        var bound = provider as ListProvider<TItem, TView> ?? new ListProvider<TItem, TView>(this);
        provider = bound;
        bound.UpdateDelegate = show;
        bound.UpdateData(items);
        return bound;
    }
}
