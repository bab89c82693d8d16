using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Animals;

namespace Halvorn.Fennic.Features.Needs.Playing;

/// <summary>The player has thrown a toy, or made it burst. The sender is its module.</summary>
public sealed class PlayedWithEnclosureMessage(object sender, AnimalDataProvider animal) : MessageBase(sender)
{
    /// <summary>The first in the enclosure, which answers for all.</summary>
    public AnimalDataProvider Animal => animal;
}
