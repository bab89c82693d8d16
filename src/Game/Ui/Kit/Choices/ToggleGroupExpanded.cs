using System.Collections;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.Ui.Kit.Choices;

/// <summary>
/// Switches of which one is on, which also tell when they come into sight: so a window shows what belongs to its first tab.
/// </summary>
public sealed class ToggleGroupExpanded : SwitchGroup
{
    /// <summary>Switched on each time the group comes into sight.</summary>
    public Switch? AutoSelection { get; set; }

    /// <summary>Without a change it tells all the same.</summary>
    public bool RefreshOnActivation { get; set; } = true;

    /// <summary>What the player chose last stays, after the first time.</summary>
    public bool KeepSelectionOnDeactivation { get; set; }

    protected override void OnEnable() => StartRoutine(Choose());

    private IEnumerator Choose()
    {
        // By then all switches have joined.
        yield return Wait.EndOfFrame;
        if (AutoSelection is { On: false } first) first.On = true;
        else if (RefreshOnActivation && Chosen is not null) Refresh();
        if (KeepSelectionOnDeactivation) AutoSelection = null;
    }
}
