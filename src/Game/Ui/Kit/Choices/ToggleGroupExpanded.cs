using System.Collections;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.Ui.Kit.Choices;

/// <summary>
/// Switches of which one is on, which also tell when they come into sight: so a window shows what belongs to its first tab.
/// </summary>
public class ToggleGroupExpanded : SwitchGroup
{
    /// <summary>Tells which one is on, with its <see cref="Control.PayLoad"/> or else its own object.</summary>
    public event Action<Switch, SceneObject>? OnToggleValueChanged;

    /// <summary>Switched on each time the group comes into sight.</summary>
    public Switch? AutoSelection { get; set; }

    /// <summary>Without a change it tells all the same.</summary>
    public bool RefreshOnActivation { get; set; } = true;

    /// <summary>What the player chose last stays, after the first time.</summary>
    public bool KeepSelectionOnDeactivation { get; set; }

    public override void Refresh()
    {
        base.Refresh();
        if (Chosen is { } chosen) ToggleEventTriggered(chosen, chosen.PayLoad ?? chosen.Object);
    }

    public void ToggleEventTriggered(Switch toggle, SceneObject payload) => OnToggleValueChanged?.Invoke(toggle, payload);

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
