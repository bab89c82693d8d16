using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>Lets the player choose what is spoken in a guild: codes in upper case, with their flags.</summary>
public static class GuildLanguages
{
    /// <param name="dropdown">Where he chooses.</param>
    /// <param name="chosen">What it begins with; without it, the language that he plays in.</param>
    public static void OfferLanguages(this Dropdown dropdown, string? chosen = null)
    {
        var localization = ServiceLocator.GetService<ILocalization>();
        chosen ??= localization.GetTextLanguage();
        List<string> codes = [.. localization.SupportedLanguageCodes];
        dropdown.Options = [.. codes.Select(static code => new DropdownOption(code, IconUtils.GetFlagForLanguage(code)?.Name))];
        dropdown.Set(Math.Max(0, codes.FindIndex(code => code.Equals(chosen, StringComparison.OrdinalIgnoreCase))));
    }

    public static string ChosenLanguage(this Dropdown dropdown) => dropdown.Options[dropdown.Chosen].Text;
}
