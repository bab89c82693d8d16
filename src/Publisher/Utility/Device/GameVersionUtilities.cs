using System.Globalization;
using Halvorn.Engine.Device;

namespace Marvet.Core.Helper;

/// <summary>The parts of the application's version.</summary>
public static class GameVersionUtilities
{
    private static string[] Parts => Product.Version.Split('.');

    public static int GetMajorRelease() => Number(0);
    public static int GetMinorRelease() => Number(1);
    public static int GetCurrentBuildNumber() => Number(2);

    /// <summary>The first two parts as they are written.</summary>
    public static string GetGameRelease() => string.Join('.', Parts[0], Parts[1]);

    private static int Number(int part) => int.Parse(Parts[part], CultureInfo.InvariantCulture);
}
