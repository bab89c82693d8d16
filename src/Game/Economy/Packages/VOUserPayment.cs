using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Received;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>Something that the player has bought, or redeemed by a code, and hasn't taken yet.</summary>
public sealed class VOUserPayment : IExternalRewardData
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    /// <summary>The store's name for it, or the code.</summary>
    [JsonProperty("package")]
    public string PackageId { get; set; } = "";

    public int Amount { get; set; }

    /// <summary>With real money.</summary>
    public bool Payed { get; set; }

    public IReadOnlyList<VOPaymentItemAmount> GrantedRewards { get; set; } = [];

    /// <summary>The player gets one of the lists.</summary>
    public IReadOnlyList<IReadOnlyList<VOPaymentItemAmount>> PaymentItemChoices { get; set; } = [];

    /// <summary>Which of them he has chosen.</summary>
    [JsonIgnore]
    public int Choice { get; set; }

    [JsonIgnore]
    public IReadOnlyList<IAction> Actions =>
        [.. GrantedRewards.Concat(PaymentItemChoices.ElementAtOrDefault(Choice) ?? []).SelectMany(static item => item.Actions)];
}
