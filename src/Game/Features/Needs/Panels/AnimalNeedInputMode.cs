using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Health;
using Halvorn.Fennic.Features.Needs.Commands;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Needs.Panels;

/// <summary>Runs while the player brings something to a patient. It reaches that one only, unless an heir adds targets.</summary>
/// <param name="hint">The key of what the advisor says meanwhile.</param>
public class AnimalNeedInputMode(DragDropManager manager, object draggedObject, AnimalNeedControle controle, string? hint = null)
    : CareDragMode(manager, draggedObject, controle, controle.Session, hint), IAnimalCareMode
{
    public NeedType NeedType => GetNeedType();

    /// <summary>Who has been served by this drag, in that order.</summary>
    protected IReadOnlyList<AnimalDataProvider> Animals => Session.Served;

    protected AnimalNeedControle Control => controle;

    public bool CaresFor(AnimalDataProvider animal) => animal == controle.Animal || Animals.Contains(animal);

    public override void Start()
    {
        if (controle.Animal?.Owner is { } patient) Targets.Add(patient);
        base.Start();
        PointAtTargets();
    }

    protected override void OnAnimalNeedFullfilled(AnimalNeedFulfilledMessage message)
    {
        Targets.Remove(message.Animal.Owner);
        PointAtTargets();
    }

    protected virtual NeedType GetNeedType() => Session.Need;

    /// <summary>Tells the server of those that were served, of whom there is at least one. An item is paid for the first.</summary>
    protected virtual void Send()
    {
        if (controle.DragContainer is not { } item) new AnimalNeedCommand(Animals, NeedType).Execute();
        else ServiceLocator.GetService<IPaymentManager>()
            .ExecuteRequest(new AnimalNeedRequest(item.Price, item.PriceOption, Animals[0], NeedType));
    }

    protected override void CommitInternal()
    {
        if (Animals.Count > 0) Send();
        Bus.Publish(new ToggleAnimalNeedUIMessage(this, visible: false, NeedType, animal: null));
    }
}
