using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Rehab.Playing;

/// <summary>Lets a patient ask for a game from time to time.</summary>
public class AnimalPlayModule(AnimalDataProvider animal, IMessageBus messageBus, IInputManager inputManager, PinModule pins)
    : AnimalNeedModule(animal, messageBus, inputManager, pins)
{
    public override NeedType NeedType => NeedType.Play_Rehab;
}
