namespace Halvorn.Fennic.Rules.Unlocking;

/// <summary>How features are named in tables, records and commands.</summary>
public static class UnlockableFeatures
{
    private static readonly Dictionary<string, UnlockableFeature> ByName =
        Enum.GetValues<UnlockableFeature>().ToDictionary(static feature => feature.Key, StringComparer.OrdinalIgnoreCase);

    extension(UnlockableFeature feature)
    {
        public string Key => $"{feature}".ToLowerInvariant();

        /// <summary>The buy options that pay for "shop" are called "unlock_shop", "unlock_shop_premium" and so on.</summary>
        public bool IsSoldBy(string buyOptionId) => $"{buyOptionId}_".StartsWith($"unlock_{feature.Key}_", StringComparison.Ordinal);
    }

    /// <returns>None if there is no feature of that name, in whatever case.</returns>
    public static UnlockableFeature? Find(string name) => ByName.TryGetValue(name, out var feature) ? feature : null;
}
