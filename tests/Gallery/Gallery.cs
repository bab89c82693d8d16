/*
 * Finds the page classes by reflection and keeps one of them open at a time. The list and the page
 * keys both end in Open, which destroys the scene objects of the last page, makes a fresh root and
 * page, and lets the page build below that root. The overlay handler reads the current page on
 * each call, so it needs no new subscription when pages change.
 */
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;

namespace Halvorn.Gallery;

/// <summary>All pages and the one that is open.</summary>
internal sealed class Gallery
{
    /// <summary>
    /// Interfaces count as abstract, so IPage itself drops out along with KitPage. Open creates
    /// pages without arguments, so each needs a public parameterless constructor.
    /// </summary>
    private static readonly Type[] Pages =
        [.. typeof(Gallery).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(IPage)) && !type.IsAbstract).OrderBy(NameOf)];

    /// <summary>
    /// Must stay below Pages, since static fields are set in the order of the text. Both share one
    /// order, so an index fits either.
    /// </summary>
    private static readonly string[] Names = [.. Pages.Select(NameOf)];

    private readonly Host host;
    private SceneObject? root;
    private IPage? page;
    private int open = -1;

    public Gallery(Host host)
    {
        this.host = host;
        host.Overlay += canvas => page?.Draw(canvas, host.Window.Width, host.Window.Height);
    }

    /// <summary>Lets the player turn the pages: by the list on the left, or the keys page up and page down.</summary>
    public void ShowList()
    {
        host.World.System<Sketches>().Writing += WriteList;
        host.World.Create("Gallery").Add(new Turner(this));
    }

    /// <summary>The number of a page.</summary>
    public static int Find(string name)
    {
        var found = Array.FindIndex(Names, known => known.Equals(name, StringComparison.OrdinalIgnoreCase));
        return found >= 0 ? found : throw new FormatException($"There is no page \"{name}\". There are: {string.Join(", ", Names)}");
    }

    private static string NameOf(Type page) => page.Name.EndsWith("Page", StringComparison.Ordinal) ? page.Name[..^4] : page.Name;

    public void Open(int number)
    {
        // Wraps at both ends: with 20 pages, 20 becomes 0 and -1 becomes 19.
        open = (number + Pages.Length) % Pages.Length;
        root?.Destroy();
        root = host.World.Create(Names[open]);
        page = (IPage)Activator.CreateInstance(Pages[open])!;
        page.Open(host, root);
        host.Window.Title = $"Gallery: {root.Name}";
    }

    private void WriteList(Sketch sketch)
    {
        using (sketch.Panel(0, 0, 150))
        using (sketch.Scroll(sketch.Height - 16))
        {
            var chosen = sketch.Choose(Names, open);
            // Without this comparison the page would be rebuilt each time the list is written.
            if (chosen != open) Open(chosen);
        }
    }

    private sealed class Turner(Gallery gallery) : Component
    {
        protected override void OnUpdate(float seconds)
        {
            var input = World.System<InputState>();
            if (input.Pressed(Key.PageDown)) gallery.Open(gallery.open + 1);
            if (input.Pressed(Key.PageUp)) gallery.Open(gallery.open - 1);
        }
    }
}
