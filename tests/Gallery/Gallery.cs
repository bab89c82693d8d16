using Halvorn.Engine.Hosting;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;

namespace Halvorn.Gallery;

/// <summary>All pages and the one that is open.</summary>
internal sealed class Gallery
{
    private static readonly Type[] Pages =
        [.. typeof(Gallery).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(IPage)) && !type.IsAbstract).OrderBy(Name)];

    private readonly Host host;
    private SceneObject? root;
    private IPage? page;
    private int open;

    public Gallery(Host host)
    {
        this.host = host;
        host.World.Create("Gallery").Add(new Turner(this));
        host.Overlay += canvas => page?.Draw(canvas, host.Window.Width, host.Window.Height);
    }

    public static IEnumerable<string> Names => Pages.Select(Name);

    /// <returns>False if there is no such page.</returns>
    public bool Open(string name)
    {
        var found = Array.FindIndex(Pages, page => Name(page).Equals(name, StringComparison.OrdinalIgnoreCase));
        if (found >= 0) Open(found);
        return found >= 0;
    }

    private void Open(int number)
    {
        if (Pages.Length == 0) return;
        open = (number + Pages.Length) % Pages.Length;
        root?.Destroy();
        root = host.World.Create(Name(Pages[open]));
        page = (IPage)Activator.CreateInstance(Pages[open])!;
        page.Open(host, root);
        host.Window.Title = $"Gallery: {root.Name}";
    }

    private static string Name(Type page) => page.Name.EndsWith("Page", StringComparison.Ordinal) ? page.Name[..^4] : page.Name;

    /// <summary>Turns the pages: the keys page up and page down.</summary>
    private sealed class Turner(Gallery gallery) : Component
    {
        protected override void OnStart()
        {
            if (gallery.page is null) gallery.Open(0);
        }

        protected override void OnUpdate(float seconds)
        {
            var input = World.System<InputState>();
            if (input.Pressed(Key.PageDown)) gallery.Open(gallery.open + 1);
            if (input.Pressed(Key.PageUp)) gallery.Open(gallery.open - 1);
        }
    }
}
