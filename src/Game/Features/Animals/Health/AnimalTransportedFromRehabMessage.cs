using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Animals.Health;

/// <summary>The player has taken a healed patient for his own parks.</summary>
public sealed class AnimalTransportedFromRehabMessage(object sender, AnimalDataProvider animal) : MessageBase(sender)
{
    public AnimalDataProvider Animal => animal;
}
