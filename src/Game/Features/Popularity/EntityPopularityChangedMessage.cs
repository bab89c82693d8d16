using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Popularity;

/// <summary>Something draws more visitors than before, or fewer: a young animal has grown up.</summary>
public sealed class EntityPopularityChangedMessage(object sender, int oldPopularity, int newPopularity) : MessageBase(sender)
{
    public int OldPopularity => oldPopularity;
    public int NewPopularity => newPopularity;
}
