using Halvorn.Fennic.Rules.PremiumAccount;

namespace Halvorn.Fennic.Server.Features.PremiumAccount;

/// <summary>An option of a tier in the table "premium".</summary>
internal sealed record PremiumOption(int Days, int Discount, int ExtensionDiscount, int Stamps, string ProductId) : IPremiumOption;
