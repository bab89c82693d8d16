using Newtonsoft.Json;
using SkiaSharp;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <inheritdoc/>
public sealed class VOColour : IColour
{
    private SKColor? parsed;

    [JsonProperty("hex")] public string HexString { get; set; } = "";

    /// <summary>White for what can't be read. Its transparency is not stored.</summary>
    [JsonIgnore]
    public SKColor Color
    {
        get => parsed ??= Parse(HexString);
        set => (parsed, HexString) = (value, $"#{value.Red:X2}{value.Green:X2}{value.Blue:X2}");
    }

    public VOColour Clone() => new() { HexString = HexString };

    /// <summary>Pages of the web put the transparency at the end, the drawing library at the beginning.</summary>
    private static SKColor Parse(string text)
    {
        if (text.Length is 5 or 9 && text[0] == '#')
        {
            var digits = text.Length / 4;
            text = $"#{text[^digits..]}{text[1..^digits]}";
        }
        if (SKColor.TryParse(text, out var colour)) return colour;
        var named = System.Drawing.Color.FromName(text);
        return named.IsKnownColor ? new(named.R, named.G, named.B) : SKColors.White;
    }
}
