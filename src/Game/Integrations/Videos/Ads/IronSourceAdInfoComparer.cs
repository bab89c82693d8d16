namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>Two reports are of the same ad when they name the same auction.</summary>
public sealed class IronSourceAdInfoComparer : IEqualityComparer<AdInfo>
{
    private static readonly StringComparer Ids = StringComparer.InvariantCultureIgnoreCase;

    public static IronSourceAdInfoComparer Instance { get; } = new();

    public bool Equals(AdInfo? x, AdInfo? y) => x?.GetType() == y?.GetType() && Ids.Equals(x?.AuctionId, y?.AuctionId);

    public int GetHashCode(AdInfo obj) => obj.AuctionId is { } id ? Ids.GetHashCode(id) : 0;
}
