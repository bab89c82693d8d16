using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Queue;

/// <summary>Views that are made from the content file of their name when they are first wanted, and kept for the next time.</summary>
/// <param name="above">Where they stand.</param>
/// <param name="folder">Where their content files are.</param>
internal sealed class ViewPool<TView>(SceneObject above, string folder) where TView : Component
{
    private readonly List<TView> views = [];

    /// <summary>In the order in which they were made.</summary>
    public IReadOnlyList<TView> Views => views;

    /// <summary>Whether there is a content file for a class.</summary>
    public bool Knows(Type type) => Template.Exists($"{folder}/{type.Name}");

    /// <summary>Brings one of a class into sight that isn't there yet.</summary>
    /// <param name="type">The very class, and no base of it.</param>
    /// <param name="prepare">Called before it comes to life.</param>
    /// <exception cref="ContentException">There is no content file for it, or something in it is wrong.</exception>
    public void Show(Type type, Action<TView> prepare)
    {
        if (views.Find(view => view.GetType() == type && !view.Object.ActiveSelf) is not { } view)
        {
            Template.Load($"{folder}/{type.Name}").Create(above, thing =>
            {
                view = thing.Components.OfType<TView>().First(component => component.GetType() == type);
                views.Add(view);
                prepare(view);
            });
            return;
        }
        prepare(view);
        view.Object.ActiveSelf = true;
    }

    public void Remove(TView view)
    {
        views.Remove(view);
        view.Object.Destroy();
    }
}
