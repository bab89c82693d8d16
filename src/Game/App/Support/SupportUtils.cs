using System.Globalization;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Portal;
using Halvorn.Fennic.App.Start;
using Marvet.Languages;

namespace Halvorn.Fennic.App.Support;

/// <summary>Leads players to the support.</summary>
public static class SupportUtils
{
    /// <summary>Opens the support's web page, which learns who asks and with which device.</summary>
    /// <param name="supportId">None as long as nobody is logged in.</param>
    /// <param name="userLevel">0 if it isn't known.</param>
    /// <param name="userName">None if it isn't known.</param>
    public static void GoToSupport(string? supportId, int userLevel, string? userName)
    {
        var (machine, support) = (World.Current.System<Machine>(), ServiceLocator.GetService<IConfigDataProvider>().ConfigData.Support);
        List<(string Key, string? Value)> facts =
        [
            ("game", support.Game), ("server", "1"), ("clientversion", Bootstrap.GameVersion), ("devicetype", machine.Platform),
            ("osversion", machine.System),
        ];
        if (userLevel != 0) facts.Add(("userlevel", userLevel.ToString(CultureInfo.InvariantCulture)));
        facts.Add(("user", supportId));
        if (userName is not null) facts.Add(("username", userName));
        if (PortalLoginData.LoadFromPlayerPrefs() is { } portal) facts.Add(("portal_id", portal.Name));
        facts.Add(("isApp", "1"));
        var query = string.Join('&', facts.Select(static fact => $"{fact.Key}={Uri.EscapeDataString(fact.Value ?? "")}"));
        var language = MarvetLanguageHelper.GetSystemLanguageCode().ToLowerInvariant();
        World.Current.System<Browser>().Open($"{support.BaseURL}{language}/index.php?{query}");
    }
}
