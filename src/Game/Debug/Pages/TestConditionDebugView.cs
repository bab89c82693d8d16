/*
 * Lets testers build a condition in an editor, register it and follow its progress next to the
 * server's. Watch moves a condition from the editor into activeConditions, and Print shows each
 * pair until its button deregisters and removes it. The refresh command gets that same list to
 * work on.
 */
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Commands;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Progress.Conditions;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Watches conditions, and compares what the game counts with what the server does.</summary>
public sealed class TestConditionDebugView : AbstractDebugMode
{
    private readonly ClassEditor<VOCondition> editor = new("Selected Condition Params:");
    private readonly List<ConditionBackendProgressPair> activeConditions = [];
    private bool displayRegionConditionsOnly;

    /// <summary>
    /// The lambda reads the field each time it is asked, so the toggle takes effect without setting
    /// Offers again. Region conditions are recognised by a public property named ParkTemplateId.
    /// </summary>
    public TestConditionDebugView() => editor.Offers = type => !displayRegionConditionsOnly || type.GetProperty("ParkTemplateId") is not null;

    public override string Name => "Conditions";
    public override string Description => "Debug conditions";
    public override int Priority => 11;

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        // Print may remove its pair from activeConditions, and changing a list during its own
        // foreach would throw, so the loop runs over a copy.
        foreach (var pair in activeConditions.ToArray()) Print(sketch, pair);
        if (sketch.Button("Refresh Backend Progress"))
            new DebugCommand(new GetConditionProgressCommandHandler(activeConditions)).Execute();
        sketch.Space(20);

        if (sketch.Button("Toggle regionConditions"))
        {
            // Drops the present choice, which may be of a kind that is no longer offered after the
            // switch.
            editor.Clear();
            displayRegionConditionsOnly = !displayRegionConditionsOnly;
        }
        editor.Print(sketch);
        if (sketch.Button("Create Condition", style: DebugView.BUTTON_STYLE) && editor.Selected is { } condition) Watch(condition);
    }

    private void Watch(VOCondition condition)
    {
        // Set before Register, so that it already holds when the condition starts to count.
        condition.CalcStartCount = false;
        condition.Register();
        activeConditions.Add(new(condition));
        // Empties the editor, so that another press does not register the same condition a second
        // time.
        editor.Clear();
    }

    private void Print(Sketch sketch, ConditionBackendProgressPair pair)
    {
        sketch.Label(pair.Condition.GetType().Name);
        // One that was filled in badly may not know what it is about. It can be removed all the same.
        try { sketch.Label(pair.Condition.GetProgressText()); }
        catch (Exception error) { sketch.Label($"{error.GetType().Name}: {error.Message}"); }
        sketch.Label($"Progress: {pair.Condition.Progress}");
        sketch.Label($"Backend Progress: {pair.BackendProgress}");
        if (sketch.Button("Remove Condition"))
        {
            // Both steps belong together: without the first, the condition would stay registered
            // though it is no longer on the page.
            pair.Condition.DeRegister();
            activeConditions.Remove(pair);
        }
        sketch.Space(10);
    }
}
