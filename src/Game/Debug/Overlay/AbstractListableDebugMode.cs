using Halvorn.Engine.Sketching;

namespace Halvorn.Fennic.Debug.Overlay;

/// <summary>A page that shows one of several things at a time, and finds some of them by what is typed.</summary>
public abstract class AbstractListableDebugMode<T> : AbstractDebugMode where T : class
{
    private string filter = "";

    protected AbstractListableDebugMode() => UpdateList();

    public override string Name => "List of things";
    public override string Description => "Allows you to easily make a listable mode";
    public override int Priority => 1000;

    /// <summary>Everything that <see cref="UpdateList"/> has found.</summary>
    protected List<T> MyList { get; } = [];

    /// <summary>What is shown.</summary>
    protected T? Selected { get; private set; }

    /// <summary>What the tester has typed to find something.</summary>
    protected string FilterText => filter;

    public override void Show()
    {
        base.Show();
        UpdateList();
    }

    public override void PrintStaticContent(Sketch sketch)
    {
        var before = filter;
        filter = sketch.FilterField(filter);
        var found = MyList.Where(Filter).ToList();
        if (filter != before && (Selected is null || !found.Contains(Selected))) SetSelected(found.FirstOrDefault());
        sketch.Label($"Auswahlen:{found.Count}");
        if (Selected is null) return;
        var position = found.IndexOf(Selected);
        var step = sketch.Stepper($"{position}) {GetSelectedName()}");
        if (step != 0 && found.Count > 0) SetSelected(found[(position + step + found.Count) % found.Count]);
    }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        if (Selected is not null) DrawSelected(sketch);
    }

    protected virtual void SetSelected(T? item) => Selected = item;

    /// <summary>Whether it can be chosen.</summary>
    protected virtual bool Filter(T item) => true;

    /// <summary>Fills the list anew. The first call comes from the constructor.</summary>
    protected virtual void UpdateList() => SetSelected(MyList.FirstOrDefault());

    protected virtual void DrawSelected(Sketch sketch) { }

    protected virtual string GetSelectedName() => "Dummy";
}
