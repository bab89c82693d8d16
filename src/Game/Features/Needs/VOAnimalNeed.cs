using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Rules.Needs;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>Something that a species needs again and again.</summary>
public sealed class VOAnimalNeed
{
    private static readonly Dictionary<NeedType, string> Icons =
        Enum.GetValues<NeedType>().ToDictionary(static type => type, static type => $"icon_need_{type.Key}");

    private CareNeed? careNeed;

    public NeedType NeedType { get; set; }

    public int Probability { get; set; }

    /// <summary>Seconds until it is due again.</summary>
    public int Duration { get; set; }

    /// <summary>In coins, for one animal. The price in diamonds follows from it.</summary>
    public int BasePrice { get; set; }

    /// <summary>For one animal, before all bonuses.</summary>
    public int Xp { get; set; }

    /// <summary>The product that serves it, if only one does.</summary>
    [JsonProperty("toy_id")]
    public string ToyIdentifier { get; set; } = "";

    public static string GetIcon(NeedType type) => Icons[type];

    public string GetIcon() => GetIcon(NeedType);

    public int GetXpGain(bool isBoosted, PriceOptionType priceOption) =>
        NeedXp.ByOption(isBoosted ? NeedXp.Boosted(Xp, Const.Get("rehab_xp_factor")) : Xp, NeedType.Key, priceOption);

    /// <summary>As the rules know it. They ask for each animal that a keeper looks after.</summary>
    public CareNeed ToCareNeed() => careNeed ??= new(NeedType.Key, Duration, Xp, BasePrice, ToyIdentifier);
}
