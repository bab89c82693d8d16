/*
 * Turns a rank's number into its translated name: 3 is looked up under the text key zaz_level_3.
 */
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Progress.ZazLevels;

/// <summary>A rank of the zoo.</summary>
public sealed record VOZazLevel(int Level)
{
    public static string GetNameTranslation(int level) => Loca.Get($"zaz_level_{level}");

    public string GetNameTranslation() => GetNameTranslation(Level);
}
