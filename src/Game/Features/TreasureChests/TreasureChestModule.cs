/*
 * Ties a building that is a treasure chest to its pins, its context menu and the manager. The time
 * when it is full comes from the building's record and its template, so opening or resetting the
 * chest only has to change the record. UpdateSimulation turns that into the one pin that fits, and
 * clicks on pin or button go on to the manager, which shows the popups.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.TreasureChests;

/// <summary>Calls the player to his treasure chest when it is full, and counts down until then.</summary>
public class TreasureChestModule(BuildingDataProvider building, ITreasureChestManager chests, PinModule pins)
    : IGameEntityModule, IContextMenuButtonProvider, IContextMenuProvider, ISimulationListener, IPinActionHandler
{
    /// <summary>
    /// RemoveOnClick is off for the three pins, because UpdateSimulation and ClaimTreasure decide
    /// when they go.
    /// </summary>
    private readonly PinConfig treasurePin = new("treasure_pin", PinBaseType.GreenPin)
    {
        IconName = Icons.CHOOSE_FRIEND_GIFT, PinEffectColor = PinEffectColor.Green, ClickSound = Sounds.NEW_TASK, OffsetY = 36,
        RemoveOnClick = false,
    };

    private readonly PinConfig resetPin = NewTimerPin("treasure_reset_time_pin", PinBaseType.TreasureChestTimerPin);
    private readonly PinConfig timePin = NewTimerPin("treasure_time_pin", PinBaseType.TimerPin);

    public virtual GameEntity Owner { get; set; } = null!;
    public BuildingDataProvider Building => building;

    /// <summary>None if the game doesn't know the kind: such a chest stays shut.</summary>
    public VOTreasureChestTemplate? Template => field ??= chests.GetTemplatebyId(building.Template.TreasureChestTemplateId);

    /// <summary>When it is full again. It changes with each opening.</summary>
    public EpochTime? NextCollectTime => Template is { Times: var times }
        ? new(times.FullAt(building.Data.LastTreasureChestOpened?.ToLong() ?? 0, building.Data.TreasureChestsOpened)) : null;

    /// <summary>
    /// Without a template the time is null, and a comparison with null is false, so such a chest is
    /// never full. With 1 second left it is still filling, with 0 it is full.
    /// </summary>
    public bool IsFull => !building.UnderConstruction && NextCollectTime?.GetRemainingSeconds() < 1;

    public virtual bool AvoidContextMenuWhenHandled => false;
    public virtual Type ContextMenu => typeof(BuildingContextMenu);

    /// <summary>Lets the player turn the wheel.</summary>
    public void ClaimTreasure()
    {
        pins.HidePin(treasurePin);
        chests.ClaimTreasure(this);
    }

    public virtual void AdvanceSimulation(ParkState state) { }

    public virtual void UpdateSimulation()
    {
        // The order counts: a chest that is being built, being placed or of unknown kind gets no
        // pin, a full one gets the treasure pin, and only then does the setting choose between the
        // two timers.
        var due = building.UnderConstruction || Owner.CurrentState == GameEntityState.Placing || Template is null ? null
            : IsFull ? treasurePin
            : ServiceLocator.GetService<ISettingsManager>().Settings.HideTreasureChestResetTimePins ? timePin : resetPin;
        // The others go first, so that no two of them stand over the chest together.
        foreach (var pin in (ReadOnlySpan<PinConfig>)[treasurePin, resetPin, timePin])
            if (pin != due) pins.HidePin(pin);
        if (due is null) return;
        // Set anew each time, as an opening or a reset moves the end of the countdown.
        if (due != treasurePin) due.Data = NextCollectTime;
        pins.ShowPin(due);
    }

    public virtual void CommitPinAction(PinConfig config)
    {
        // A click on timePin does nothing here; it only shows the time.
        if (config == treasurePin) ClaimTreasure();
        else if (config == resetPin) chests.ResetChestTimer(this);
    }

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        // The button sells waiting time, so it is missing where there is none to sell.
        if (building.UnderConstruction || IsFull || Template is null) yield break;
        yield return new()
        {
            Icon = Icons.ACCELERATE, ToolTip = Loca.Get("treasure_chest_reset_timer_title"),
            Priority = (float)ContextMenuButtonPriority.Highest, ClickDelegate = _ => chests.ResetChestTimer(this),
        };
    }

    private static PinConfig NewTimerPin(string type, PinBaseType look) =>
        new(type, look) { OffsetY = 29, IsBurstPin = false, Depth = -1, RemoveOnClick = false };
}
