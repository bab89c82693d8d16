/*
 * Receives the page's messages as JSON, and Obey picks the step that the action names: closing,
 * opening an address, starting a game, writing to the log or answering about installed games. The
 * readers of names, Base64 and JSON signal bad input by throwing, and OnWebViewMessage catches
 * that, so a bad message ends there. GetApps also raises the seen counts that the installation
 * code stores.
 */
using System.Net;
using System.Text;
using Halvorn.Engine.Logging;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.CrossPromotion.WebPage;

/// <content>Does for the page what a page can't do by itself.</content>
public sealed partial class CrossPromotion2Module
{
    /// <summary>What keeps its place in an address, and therefore its form.</summary>
    private const string ReservedCharacters = ":/?#[]@!$&'()*+,;=";

    /// <summary>A message that makes no sense has no effect.</summary>
    public void OnWebViewMessage(string rawMessage)
    {
        Log.Info($"OnMessageFromJS rawMessage:{rawMessage}");
        if (rawMessage is "" or "undefined") return;
        try
        {
            if (JsonConvert.DeserializeObject<WebViewMessage>(rawMessage) is { } message) Obey(message);
        }
        catch (Exception error) when (error is JsonException or FormatException)
        {
            Log.Warning($"The page has said something that can't be understood: {error.Message}");
        }
    }

    private void Obey(WebViewMessage message)
    {
        switch (Read<CrossPromotionAction>(message.Action))
        {
            case CrossPromotionAction.Close:
                Close();
                break;
            case CrossPromotionAction.GetInstalledApps:
                GetApps(message.PromotedPackages);
                break;
            case CrossPromotionAction.InstallApp:
                InstallApp(message.TargetGameId, message.PackageName, WebUtility.UrlDecode(message.Url));
                break;
            case CrossPromotionAction.LaunchApp:
                LaunchApp(message.PackageName, WebUtility.UrlDecode(message.Url));
                break;
            case CrossPromotionAction.Log:
                Log.Info($"CrossPromotionAction.Log : {message.Log}");
                break;
            case CrossPromotionAction.NavigateToURL:
                WebLink.Open(WebUtility.UrlDecode(message.Url));
                break;
            // Without a listener or a page name the message is dropped before the name is read, so
            // it can't raise the format error either.
            case CrossPromotionAction.PageChanged when EventPageChanged is not null && message.Page != "":
                EventPageChanged(Read<CrossPromotionPage>(message.Page));
                break;
        }
    }

    /// <summary>Tells the page which of its games are installed, and which are new to the player.</summary>
    private void GetApps(string promotedPackages)
    {
        // Unwraps in the order Base64, UTF-8, percent escapes, JSON; the answer is wrapped in the
        // reverse order.
        var text = Encoding.UTF8.GetString(Convert.FromBase64String(promotedPackages));
        var listed = new Apps(WebList.Read<App>(Uri.UnescapeDataString(text)));
        foreach (var app in listed.Data)
        {
            app.IsInstalled = app.IsInstalled == 1 || plugin?.IsAppInstalled(app.Identifier) == true ? 1 : 0;
            // Asked before counting: at a count of 4 the game is still reported as new, and only
            // the next listing, at 5, finds it old.
            app.IsNew = IsNewApp(app.Identifier);
            SetAppSeenCount(app.Identifier);
            Log.Info($"GetApps {JsonConvert.SerializeObject(app)}");
        }
        SavePlayerPrefsData();
        // Base64 has no quotation marks or backslashes, so the text can stand inside the script's
        // quotes.
        var answer = Convert.ToBase64String(Encoding.UTF8.GetBytes(EscapeAddress(JsonConvert.SerializeObject(listed))));
        page?.Run($"setInstalledAppsBase64('{answer}');");
    }

    /// <summary>Starts a game that is here, and leads to any other.</summary>
    private void LaunchApp(string packageName, string address)
    {
        if (plugin?.IsAppInstalled(packageName) == true) plugin.LaunchApp(packageName);
        else WebLink.Open(address);
    }

    /// <summary>
    /// TryParse also takes numbers, so 99 would pass without IsDefined. Case counts: close isn't
    /// Close.
    /// </summary>
    private static T Read<T>(string name) where T : struct, Enum =>
        Enum.TryParse<T>(name, out var value) && Enum.IsDefined(value) ? value
            : throw new FormatException($"\"{name}\" is no {typeof(T).Name}.");

    /// <summary>
    /// Goes by runes, since half a surrogate pair can't be escaped alone. {"id":1} becomes
    /// %7B%22id%22:1%7D, the colon staying as it is.
    /// </summary>
    private static string EscapeAddress(string text) => string.Concat(text.EnumerateRunes().Select(static letter =>
        letter.IsAscii && ReservedCharacters.Contains((char)letter.Value) ? $"{letter}" : Uri.EscapeDataString($"{letter}")));
}
