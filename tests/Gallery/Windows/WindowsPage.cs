/*
 * Opens a page from a template: Open hands this assembly to Classes, then loads the named file and
 * creates it below root, and the subclasses change just the file name.
 */
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Gallery.Windows;

/// <summary>Windows that hold rows and lists.</summary>
public class WindowsPage(string file) : IPage
{
    public WindowsPage() : this("gallery/Windows") { }

    public void Open(Host host, SceneObject root)
    {
        Classes.Add(typeof(WindowsPage).Assembly);
        Template.Load(file).Create(root);
    }
}

internal sealed class PopupsPage() : WindowsPage("gallery/Popups");

internal sealed class LoadingPage() : WindowsPage("gallery/Loading");
