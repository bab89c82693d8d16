using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Search;

/// <summary>What can be spoken in a guild, for the lists to choose from: codes in upper case, with their flags.</summary>
public static class GuildLanguages
{
    public static IReadOnlyList<DropdownOption> Options =>
        [.. Codes.Select(static code => new DropdownOption(code, IconUtils.GetFlagForLanguage(code)?.Name))];

    private static IReadOnlyList<string> Codes => ServiceLocator.GetService<ILocalization>().SupportedLanguageCodes;

    /// <returns>-1 if it isn't among them.</returns>
    public static int IndexOf(string code) => Codes.ToList().FindIndex(other => other.Equals(code, StringComparison.OrdinalIgnoreCase));
}
