using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;

namespace Marvet.Helper;

/// <summary>Which system and which shop the publisher's other games are to be offered for.</summary>
public static class OsAndStoreHelper
{
    public const string Android = "android";
    public const string IOS = "ios";
    public const string Windows = "windows";

    public static readonly AppStoreObject
        AmazonStore = new("amazon", "https://www.amazon.com/appstore", "amzn://"),
        AppleStore = new("apple", "https://www.apple.com/app-store/", "itms-apps://"),
        GoogleStore = new("google", "https://play.google.com/store", "market://"),
        SteamStore = new("steam", "https://store.steampowered.com", "steam://");

    /// <summary>Every desktop counts as Windows.</summary>
    public static string OS => OperatingSystem.IsIOS() ? IOS : OperatingSystem.IsAndroid() ? Android : Windows;

    public static AppStoreObject AppStore =>
        World.Current.System<Machine>().Model.Contains("Amazon", StringComparison.Ordinal) ? AmazonStore : GoogleStore;
}
