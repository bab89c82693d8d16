using System.Globalization;
using System.Numerics;

namespace Halvorn.Fennic.Rendering.Animation.Imports;

/// <summary>Reads the values of imports.</summary>
public static class Util
{
    /// <summary>Three numbers with commas between them; any other count gives zero.</summary>
    public static Vector3 Parse(string? text, IFormatProvider? format = null)
    {
        format ??= CultureInfo.InvariantCulture;
        return text?.Split(',') is [var x, var y, var z]
            ? new(float.Parse(x, format), float.Parse(y, format), float.Parse(z, format)) : Vector3.Zero;
    }
}
