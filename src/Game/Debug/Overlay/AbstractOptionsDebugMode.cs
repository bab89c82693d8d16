using Halvorn.Engine.Sketching;

namespace Halvorn.Fennic.Debug.Overlay;

/// <summary>A page that is a menu.</summary>
public abstract class AbstractOptionsDebugMode : AbstractDebugMode
{
    private readonly OptionsCollection options = new();

    protected AbstractOptionsDebugMode() => FillOptions(options);

    protected string? CurrentGroup => options.CurrentGroup;

    /// <summary>Says what there is to choose. The first call comes from the constructor.</summary>
    protected abstract void FillOptions(OptionsCollection options);

    /// <summary>For a page whose options weren't known yet when it was made.</summary>
    public void RebuildOptions()
    {
        options.Clear();
        FillOptions(options);
    }

    public override void Update(bool viewEnabled)
    {
        if (Active && viewEnabled) options.Update();
    }

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch) => options.PrintContent(sketch);
}
