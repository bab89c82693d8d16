using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Lists;

/// <summary>Finds the views of a list.</summary>
internal static class ItemViews
{
    /// <summary>Those that stand directly in a group, hidden or not.</summary>
    public static IEnumerable<TView> ViewsIn<TView>(this SceneObject group) where TView : Component =>
        group.Children.Select(static child => child.Find<TView>()).OfType<TView>();
}
