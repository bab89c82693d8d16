using Halvorn.Engine.Sketching;

namespace Halvorn.Fennic.Debug.Overlay;

/// <summary>A field of a menu page: of the options behind it, only those that hold its text are shown.</summary>
public sealed class FilterDebugOption(string text, string? group) : DebugOption(text, group)
{
    public string Filter { get; private set; } = "";

    public override void Print(Sketch sketch, bool selected)
    {
        base.Print(sketch, selected);
        Filter = sketch.Field(Filter, 300);
    }
}
