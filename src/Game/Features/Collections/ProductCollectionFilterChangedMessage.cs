using Halvorn.Core.Messages;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Features.Collections;

/// <summary>The window of collections shows those of these parks now.</summary>
public sealed class ProductCollectionFilterChangedMessage(object sender, IReadOnlyList<ParkType> filteredTypes) : MessageBase(sender)
{
    public IReadOnlyList<ParkType> FilteredTypes => filteredTypes;
}
