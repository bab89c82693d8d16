/*
 * Lets a tester choose a VOAction in a class editor and runs it through a debug command. The
 * editor belongs to the page, so the choice outlasts a single drawing.
 */
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Commands;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Carries out any action that a reward can be made of.</summary>
public sealed class ExecuteActionDebugView : AbstractDebugMode
{
    private readonly ClassEditor<VOAction> editor = new("Selected Action Params:");

    public override string Name => "Actions";
    public override string Description => "Debug actions";
    public override int Priority => 11;

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        editor.Print(sketch);
        // The button is drawn before the choice is tested; without a selected action, pressing it
        // does nothing.
        if (sketch.Button("Execute Action", style: DebugView.BUTTON_STYLE) && editor.Selected is { } action)
            new DebugCommand(new ExecuteActionCommandHandler(action)).Execute();
    }
}
