namespace Halvorn.Fennic.Server.Features.Upgrades;

/// <summary>A stage of an upgrade: level, minutes, price and what it adds.</summary>
internal sealed record UpgradeRow(int Level, int Minutes, long Price, int Bonus)
{
    public static UpgradeRow Parse(string text, IFormatProvider? provider = null)
    {
        var numbers = text.Split(' ').Select(word => int.Parse(word, provider)).ToList();
        return new UpgradeRow(numbers[0], numbers[1], numbers[2], numbers.ElementAtOrDefault(3));
    }
}
