using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Buildings;

/// <summary>A kind of building in the table "buildings".</summary>
internal sealed record BuildingRow(
    string Id, string BuildingType, int Width, int Height, int ConstructionMinutes, IReadOnlyList<StoreType> Sells, int MoneyCap,
    int MoneyIncrease, int BuySeconds, int WasteCap, IReadOnlyList<SlotRow> Slots, IReadOnlyList<UpgradeRow> Upgrades, int PlacementXp)
    : IObjectTemplate
{
    public (int, int) Size => (Width, Height);
    public TimeSpan ConstructionTime => TimeSpan.FromMinutes(ConstructionMinutes);
}

/// <summary>A place in a building: "4 open" is there from the start, "12 2500" is bought.</summary>
internal sealed record SlotRow(int Level, Price? Price)
{
    public bool InitiallyUnlocked => Price is null;

    public static SlotRow Parse(string text, IFormatProvider? provider = null)
    {
        var words = text.Split(' ', 2);
        return new SlotRow(int.Parse(words[0], provider), words is [_, "open"] ? null : Price.Parse(words is [_, var price] ? price : "0"));
    }
}

/// <summary>A stage of an upgrade: level, minutes, price and what it adds.</summary>
internal sealed record UpgradeRow(int Level, int Minutes, long Price, int Bonus)
{
    public static UpgradeRow Parse(string text, IFormatProvider? provider = null)
    {
        var numbers = text.Split(' ').Select(word => int.Parse(word, provider)).ToList();
        return new UpgradeRow(numbers[0], numbers[1], numbers[2], numbers.ElementAtOrDefault(3));
    }

    public static string IdOf(string template, int stage) => $"{template}_upgrade_{stage}";
}
