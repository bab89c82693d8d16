/*
 * Collects the entities the player marks and, once he confirms, sends them to the warehouse
 * through a RemoveMultipleRequest. Start announces the tool and its hint on the bus, UpdateDisplay
 * passes on the current count, and CleanUp takes both back. ConfirmPlacement only opens a popup;
 * the payment runs in its callback. ToggleInputMode hands the marks to MoveMultipleInputMode
 * instead, so the player can change from removing to moving without marking anew.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Bulldozer;

/// <summary>Runs while the player marks what the bulldozer is to take to the warehouse. He can have it moved instead.</summary>
public class RemoveMultipleInputMode(Action? finishedCallback = null)
    : AbstractMultipleEntityInputMode(finishedCallback), IButtonProviderInputMode
{
    public const string HINT_TYPE = "remove_multiple";

    private readonly IInputManager input = ServiceLocator.GetService<IInputManager>();

    /// <summary>Goes on with what was marked before.</summary>
    public RemoveMultipleInputMode(HashSet<GameEntity> marked, bool initialDragCompleted, Action? finishedCallback)
        : this(finishedCallback) => (MarkedEntities, InitialDragCompleted) = (marked, initialDragCompleted);

    public override string Title => Loca.Get("bulldozer_remove_title");

    protected override string ConfirmationTitle => Loca.Get("popup_confirm_remove_multiple_title");

    protected override string ConfirmationText => Loca.Get("popup_confirm_remove_multiple_text", "count", $"{MarkedEntities.Count}");

    public override void Start()
    {
        Bus.Publish(new ToggleRemoveMultipleUIMessage(this, true));
        base.Start();
        Bus.Publish(new ShowHintMessage(this, new HintConfig(HINT_TYPE, Loca.Get("input_remove_multiple_hint"))));
    }

    public virtual IEnumerable<InputModeButtonConfig> GetButtonConfigs() =>
    [
        InitialDragCompleted
            ? new(Icons.BULLDOZER_SELECT, ToggleDragMode, "bulldozer_tool_select")
            : new(Icons.BULLDOZER_DESELECT, ToggleDragMode, "tool_pan"),
        new("icon_drehen_verschieben", ToggleInputMode, "bulldozer_tool_move"),
    ];

    public void ToggleDragMode()
    {
        InitialDragCompleted = !InitialDragCompleted;
        // GetButtonConfigs picks its first button by InitialDragCompleted, so the buttons have to
        // be built again after the flag has turned.
        Buttons?.RefreshCustomButtons();
    }

    public void ToggleInputMode()
    {
        // A copy, so that the next mode keeps its marks whatever this one does with its own set.
        var block = MarkedEntities.ToHashSet();
        // FinishedCallback travels on to the next mode, so the flag goes down before the switch
        // ends this one.
        executeFinishedCallback = false;
        input.StartInputMode(new MoveMultipleInputMode(block, FinishedCallback));
    }

    public override void ConfirmPlacement(PlacementConfirmed confirmed)
    {
        // Built before the popup opens, so the things and their price are fixed at what is marked
        // now.
        var request = new RemoveMultipleRequest(MarkedEntities);
        request.ShowConfirmationPopup(ConfirmationTitle, ConfirmationText, _ =>
        {
            // The answer may come late. If another mode runs by then, or the price can no longer
            // be paid, nothing is removed and the marks stay.
            if (input.GetCurrentInputMode() != this || request.ValidatePrice() != PaymentFailure.None) return;

            confirmed(true);
            ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(request);
            // The request holds a list of its own, so emptying the marks takes nothing from it.
            MarkedEntities.Clear();
        }, Icons.BULLDOZER);
    }

    /// <summary>
    /// The request filters by the same CanStore, so what passes here is not dropped there for its
    /// kind or a missing plan.
    /// </summary>
    protected override bool MayAddToSelection(GameEntity entity) =>
        base.MayAddToSelection(entity) && RemoveMultipleRequest.CanStore(entity.GetModule<ParkObjectDataProvider>());

    protected override void UpdateDisplay()
    {
        base.UpdateDisplay();
        Bus.Publish(new UpdateRemoveMultipleUIMessage(this, SelectedCount));
    }

    protected override void CleanUp()
    {
        Bus.Publish(new HideHintMessage(this, HINT_TYPE));
        Bus.Publish(new ToggleRemoveMultipleUIMessage(this, false));
        base.CleanUp();
    }
}
