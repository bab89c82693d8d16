using Halvorn.Engine.Sketching;

namespace Halvorn.Fennic.Debug.Overlay;

/// <summary>A page that lists things, and finds some of them by what is typed.</summary>
public abstract class AbstractListDebugMode<T> : AbstractDebugMode
{
    private string filter = "";

    protected AbstractListDebugMode() => UpdateList();

    public override string Name => "Plain List of things";
    public override string Description => "Allows you to easily make a list mode";
    public override int Priority => 1000;

    /// <summary>Everything that <see cref="UpdateList"/> has found.</summary>
    protected List<T> MyList { get; } = [];

    /// <summary>What the tester has typed to find something.</summary>
    protected string FilterText => filter;

    public override void Show()
    {
        base.Show();
        UpdateList();
    }

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        filter = sketch.FilterField(filter);
        var found = MyList.Where(Filter).ToArray();
        sketch.Label($"List:{found.Length}");
        foreach (var item in found) Draw(sketch, item);
    }

    /// <summary>Whether it is to be shown.</summary>
    protected virtual bool Filter(T item) => true;

    /// <summary>Fills the list anew. The first call comes from the constructor.</summary>
    protected virtual void UpdateList() { }

    protected virtual void Draw(Sketch sketch, T item) { }
}
