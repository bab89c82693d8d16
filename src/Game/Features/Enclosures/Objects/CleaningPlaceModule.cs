/*
 * Ties the look of a washing place to its charges. The inherited charge module counts them and
 * handles the pins, while this class answers whether the "dirty" state applies and raises
 * OnStateChanged when charges or entity state change, so that listeners ask again.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Rendering.VisualStates;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>A waterhole or a bath, in which the animals keep themselves clean until it is dirty.</summary>
public class CleaningPlaceModule(EnclosureObjectDataProvider dataProvider, IMessageBus bus, PinModule pins)
    : RechargeableModule(dataProvider, bus, NeedType.Care, NeedType.Care_Rehab, pins), IVisualStateProvider, IGameEntityStateListener
{
    public event VisualStateChangedEvent? OnStateChanged;

    protected override (string Title, string Text) Question => ("refill_cleaning_place_title", "refill_cleaning_place_text");
    protected override (string Sound, string Particles) Effect => (Sounds.HANDLE_WATER, "CleanWaterObjectEffect");

    /// <summary>
    /// An object still being placed has no dirty look even with 0 charges.
    /// </summary>
    public bool HasVisualState(string flag) => flag == "dirty" && Charges == 0 && Owner.CurrentState != GameEntityState.Placing;

    /// <summary>
    /// Leaving Placing can change the answer of HasVisualState though the charges stay the same.
    /// </summary>
    public void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState) => OnStateChanged?.Invoke();

    protected override void OnChargesChanged()
    {
        base.OnChargesChanged();
        OnStateChanged?.Invoke();
    }

    protected override PinConfig CreateNeedPinConfig() => CreateRechargePin("animal_cleaning", "icon_garden_hose");
}
