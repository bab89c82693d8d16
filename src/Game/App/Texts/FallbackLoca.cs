/*
 * Holds fixed English texts for errors, maintenance, lost connections and restarts, which must be
 * readable without the server. Loca turns here when there is no ILocalization, and Localization
 * does so until it is initialized or when the key is empty. On the way through Loca no tokens are
 * filled, so a text here has to make sense without them.
 */
using Halvorn.Fennic.Rules.Safekeeping;

namespace Halvorn.Fennic.App.Texts;

/// <summary>What has to be said before the server has told any texts, or because it doesn't answer.</summary>
internal static class FallbackLoca
{
    /// <summary>
    /// Keys must match what callers ask for letter by letter, since an unknown one comes back
    /// unchanged and is shown as it is. The entry string_format_percent, for example, lets
    /// StringUtils write 10% before any texts are loaded. Setting a key twice here wouldn't throw;
    /// the later text would win.
    /// </summary>
    private static readonly Dictionary<string, string> Texts = new()
    {
        ["error_main_global_error_text"] = "An error occurred. Attempting to reload...",
        ["general_error"] = "General Error",
        ["button_reload_game"] = "Restart",
        ["error_communication_timeout"] =
            "No connection to server. Check if there is an active connection to the internet and try again.",
        ["communication_error"] = "Connection problems",
        ["popup_app_restart_requested_content"] = "The app needs to reload to update current progress.",
        ["popup_app_restart_requested_title"] = "App Reload",
        ["error_duplicate_login"] = "error_duplicate_login",
        ["error_no_longer_logged_in"] = "You are no longer logged in. The app needs to reload.",
        ["communication_error_retry"] = "Try again",
        ["server_communication_pending"] = "Trying to connect...",
        ["alert_button_ok"] = "OK",
        ["error_notification_title"] = "Internal Error",
        ["error_notification_content"] =
            "An internal error occurred. This can lead to problems. Would you like to reload the game?",
        ["restart_game"] = "Reload",
        ["maintain_mode_active"] = "Maintenance in progress.",
        ["maintain_mode_active_title"] = "Maintenance",
        ["maintain_mode_active_text"] =
            "We're conducting routine maintenance. Come back later and check out what we've improved!",
        ["error_disk_title"] = "Your zoo can't be saved",
        [DiskTrouble.Full] = "The disk is full. Please make some room.",
        [DiskTrouble.Unwritable] = "The game can't write to its folder on the disk.",
        ["string_format_percent"] = "%",
        ["test_payment_active"] = "TEST PAYMENT",
    };

    /// <summary>The key stands for itself if there is no text.</summary>
    public static string Get(string key) => Texts.GetValueOrDefault(key, key);
}
