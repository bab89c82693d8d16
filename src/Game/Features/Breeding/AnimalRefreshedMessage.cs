using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Animals;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>The player has paid for an animal to be rested, and can breed it again.</summary>
public sealed class AnimalRefreshedMessage(object sender, AnimalDataProvider animal) : MessageBase(sender)
{
    public AnimalDataProvider Animal => animal;
}
