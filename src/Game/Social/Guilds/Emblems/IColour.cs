using SkiaSharp;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>A colour, for those who only look at it.</summary>
public interface IColour
{
    /// <summary>Such as "#FFAA00".</summary>
    string HexString { get; }

    SKColor Color { get; set; }
}
