using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Animals.Health;

/// <summary>The player has set a healed patient free.</summary>
public sealed class AnimalFreedRehabMessage(object sender, AnimalDataProvider animal) : MessageBase(sender)
{
    public AnimalDataProvider Animal => animal;
}
