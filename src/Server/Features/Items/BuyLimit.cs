namespace Halvorn.Fennic.Server.Features.Items;

/// <summary>How many of a building a player may buy: "1", or "1 4" for one more every four levels, as his parks become more.</summary>
internal sealed record BuyLimit(int Start, int LevelsPerMore)
{
    public static BuyLimit Parse(string text, IFormatProvider? provider = null)
    {
        var words = text.Split(' ');
        return new(int.Parse(words[0], provider), words is [_, var levels] ? int.Parse(levels, provider) : 0);
    }
}
