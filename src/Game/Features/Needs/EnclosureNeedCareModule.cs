using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Tiles;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Rendering.VisualStates;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>Says when an enclosure has to be cleaned, and where its dirt lies.</summary>
public class EnclosureNeedCareModule : EnclosureNeedModule, IVisualStateProvider
{
    private const int LeastDirt = 5;

    public EnclosureNeedCareModule(
        IInputManager inputManager, IMessageBus messageBus, EnclosureDataProvider enclosure, EnclosureContainerModule container,
        PinModule pins)
        : base(inputManager, messageBus, enclosure, container, pins) => NEED_PIN.ClickOnPress = true;

    public event VisualStateChangedEvent? OnStateChanged;

    public override NeedType NeedType => NeedType.Care;

    /// <summary>How many spots were laid out last.</summary>
    public int SpawnedDirt { get; private set; }

    /// <summary>How many of them have been wiped away.</summary>
    public int RemovedDirt { get; private set; }

    public bool HasVisualState(string flag) => flag == "Care" && NeedActive;

    /// <summary>A spot for each animal, each time on other cells where nothing stands.</summary>
    /// <param name="hidden">Where dirt would hardly be seen. It lies there only if there is no other place.</param>
    public DirtInfo GetDirt(Func<Cell, bool>? hidden = null)
    {
        var free = Owner.GetModule<BorderModule>()!.InnerCells
            .Where(cell => Owner.EntityManager.GetEntitiesAt(cell).All(thing => thing == Owner)).ToArray();
        Dice.Shared.Shuffle(free);
        if (hidden is not null) free = [.. free.OrderBy(hidden)];
        (SpawnedDirt, RemovedDirt) = (Math.Min(Math.Max(LeastDirt, Animals.Count()), free.Length), 0);
        return new(free[..SpawnedDirt], HeavyDirt: []);
    }

    public void DirtRemoved(Vector3 worldPosition)
    {
        Sounds.PlaySound(Sounds.CLEAN_ENCLOSURE);
        RemovedDirt++;
        Bus.Publish(new DirtRemovedMessage(this, worldPosition));
    }

    protected override void OnNeedActiveChanged()
    {
        base.OnNeedActiveChanged();
        OnStateChanged?.Invoke();
    }

    protected override void TogglePanel(bool visible) => Bus.Publish(new ToggleCareUIMessage(this, this, visible));
}
