using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.PremiumAccount;

namespace Halvorn.Fennic.Server.Features.PremiumAccount;

/// <summary>A player's premium account. Everybody has one from the first day, even if nothing is paid for.</summary>
[Document("PremiumAccount")]
internal sealed class PremiumRecord
{
    public long Xp { get; set; }
    public int Level { get; set; } = 1;
    public string? Tier { get; set; }
    public DateTimeOffset? ExpireTime { get; set; }
    public DateTimeOffset? ExtendTimeLimit { get; set; }
    public int TimesExtended { get; set; }

    /// <summary>On the card that he fills now.</summary>
    public int Stamps { get; set; }

    public DateTimeOffset? NextQuestTime { get; set; }

    /// <summary>Whose presents he has taken last, by the calendar where he was then: who travels east sees a new day, and gets new ones.</summary>
    public DateTime? PresentsDay { get; set; }

    /// <summary>Tier and times as the rules reckon with them.</summary>
    [JsonIgnore]
    public AccountTerm Term
    {
        get => new(Tier, ExpireTime?.ToUnixTimeSeconds(), ExtendTimeLimit?.ToUnixTimeSeconds());
        set => (Tier, ExpireTime, ExtendTimeLimit) = (value.Tier, TimeOf(value.End), TimeOf(value.LastChance));
    }

    private static DateTimeOffset? TimeOf(long? seconds) => seconds is { } time ? DateTimeOffset.FromUnixTimeSeconds(time) : null;
}
