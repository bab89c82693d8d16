using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Packages;

namespace Halvorn.Fennic.Server.Features.Packages;

/// <summary>Something that the diamond shop sells.</summary>
/// <param name="PackageId">The store's name for it.</param>
/// <param name="Category">Where it is sold.</param>
/// <param name="Amount">Of diamonds.</param>
/// <param name="Temporary">It has to be unlocked first.</param>
/// <param name="EveryDays">So many days later it can be had again.</param>
/// <param name="Once">It can be had only once.</param>
/// <param name="PaymentItems">What comes with the diamonds.</param>
internal sealed record Package(
    [property: JsonPropertyName("_id")] string Id, string PackageId, string Category, int Amount, bool Temporary, int EveryDays, bool Once,
    string Icon, PackageChoices? PaymentItems, [property: JsonIgnore] double Price)
{
    [JsonIgnore]
    public PackageTerms Terms => new(EveryDays, Once);
}
