using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Decorations;

/// <summary>A decoration of an event that has stood in a park before.</summary>
public sealed class DecorationUserProductInfo : IUserProductInfo
{
    /// <summary>It has given its event currency already.</summary>
    public bool Empty { get; set; }

    public bool Matches(IUserProductInfo other) => other is DecorationUserProductInfo info && Empty == info.Empty;
}
