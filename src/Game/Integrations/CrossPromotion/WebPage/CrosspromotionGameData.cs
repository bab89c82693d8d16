using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Integrations.CrossPromotion.WebPage;

/// <summary>Who asks for other games.</summary>
/// <param name="GameId">This game's number in the catalogue.</param>
/// <param name="CurrencySystem">In which the game pays rewards; 0 if it has no say in it.</param>
public sealed record CrosspromotionGameData(int GameId, string UserId, int CurrencySystem, string Lang, string OS, string Store)
{
    /// <summary>What the page gets to know when it starts.</summary>
    public string ToJsonString()
    {
        var currency = CurrencySystem.ToString(CultureInfo.InvariantCulture);
        return new JObject
        {
            ["publisher_game"] = GameId, ["customReward"] = currency, ["currencySystem"] = currency,
            ["lang"] = Lang, ["os"] = OS, ["store"] = Store, ["userId"] = UserId,
        }.ToString(Formatting.None);
    }

    /// <summary>The question for the catalogue. The user stands in quotation marks.</summary>
    public string ToURLParameter() => string.Create(CultureInfo.InvariantCulture,
        $"?publisher_game={GameId}&lang={Escape(Lang)}&os={Escape(OS)}&store={Escape(Store)}&userId={Escape($"\"{UserId}\"")}&show_all=1");

    private static string Escape(string value) => Uri.EscapeDataString(value);
}
