/*
 * Opens and closes on ToggleCareUIMessage and starts the sponge drag when shown. Each piece wiped
 * away comes back as a DirtRemovedMessage from the care module, which has already raised
 * RemovedDirt by then. ProgressNeed then decides whether the piece only counts or also pleases an
 * animal.
 */
using System.Numerics;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs.Commands;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Needs.Cleaning;

/// <summary>Gives the player a sponge and counts the dirt that he wipes away. Each of the last pieces pleases an animal.</summary>
public class EnclosureCareUI : EnclosureWidget
{
    public override NeedType NeedType => NeedType.Care;
    public override string AcceleratePopupTextLocaKey => "popup_accelerate_cleaning_text";

    /// <summary>
    /// Needs an enclosure to be set: without one GetModule gives null, and reading the counts
    /// throws.
    /// </summary>
    private EnclosureNeedCareModule Care => (EnclosureNeedCareModule)GetModule()!;

    /// <summary>How many animals are pleased already.</summary>
    public override int GetProgress() => Math.Max(0, Care.RemovedDirt + Animals.Count() - Care.SpawnedDirt);

    protected override void Init()
    {
        base.Init();
        ListenTo<ToggleCareUIMessage>(OnToggleUI);
        ListenTo<DirtRemovedMessage>(OnDirtRemoved);
    }

    protected override NeedModule? GetModule() => Enclosure?.Owner?.GetModule<EnclosureNeedCareModule>();

    protected override BasePaymentRequest CreateAccelerateRequest() => new AccelerateCleaningRequest(Care);

    protected override void OnShown()
    {
        base.OnShown();
        Progress.UpdateCurrentAndMaxAmount(Care.RemovedDirt, Care.SpawnedDirt);
        Services.GetService<DragDropManager>().DoDragDrop(
            this, IconUtils.GetIcon(VOAnimalNeed.GetIcon(NeedType)), new CleanEnclosureControl(Session!), DragCursorType.CleanEnclosure);
        // With no dirt left, no further removal would be reported to move things on, so it
        // finishes at once.
        if (Care.RemovedDirt >= Care.SpawnedDirt) FinishButtonClicked();
    }

    protected override void ProgressNeed(Vector3 worldPosition, AnimalDataProvider? animal)
    {
        // With 5 pieces and 3 animals, the first two removals give 0 (2 + 3 - 5) and only raise
        // the count here. The third gives 1, so the last three go on to please an animal each.
        if (GetProgress() == 0)
        {
            Progress.CurrentAmount++;
            return;
        }
        // OnDirtRemoved passes no animal, so the first one whose OverrideNeedBehaviour is not set
        // is taken. If there is none, the effect stays where the dirt was.
        animal ??= Animals.FirstOrDefault(static waiting => !waiting.OverrideNeedBehaviour);
        animal?.Perform(AnimalDataProvider.HappyAnimation);
        base.ProgressNeed(animal?.Middle() ?? worldPosition, animal);
    }

    private void OnToggleUI(ToggleCareUIMessage message)
    {
        // Hides first even when it is to be shown, so that the enclosure is changed only while the
        // panel is closed.
        ToggleVisible(false);
        if (!message.Show) return;
        SetEnclosure(message.Enclosure?.EnclosureDataProvider);
        ToggleVisible(true);
    }

    private void OnDirtRemoved(DirtRemovedMessage message)
    {
        // Other enclosures publish the same message; only the module of the running session
        // counts.
        if (Session?.Module != message.Sender) return;
        PlaySmallXpEffects(message.WorldPosition);
        ProgressNeed(message.WorldPosition, null);
    }
}
