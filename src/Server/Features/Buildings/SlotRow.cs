using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Buildings;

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
