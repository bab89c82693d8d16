/*
 * Tells subscribers which animal is well; AnimalHealthModule publishes it at the end of the frame.
 */
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Animals.Health;

/// <summary>A patient is well again.</summary>
public sealed class AnimalHealedMessage(object sender, AnimalDataProvider animal) : MessageBase(sender)
{
    public AnimalDataProvider Animal => animal;
}
