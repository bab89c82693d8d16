/*
 * Gives a new player a set of default settings, hands the stored settings to the client and keeps
 * what the client sends back.
 */
using System.Text.Json.Nodes;

namespace Halvorn.Fennic.Server.Features.Settings;

/// <summary>Keeps the player's settings, so that they are the same on each device.</summary>
internal sealed class Settings(ServerOptions options) : IFeature
{
    /// <summary>
    /// The zoom strength alone depends on the server's options: AutoZoom gives "low", otherwise it
    /// is "disabled".
    /// </summary>
    [NewPlayer]
    public void Begin(Player player) => player.Get<PlayerSettings>().Values = new JsonObject
    {
        ["notification_building_finished_enabled"] = true,
        ["notification_breeding_complete_enabled"] = true,
        ["notification_task_expired_enabled"] = true,
        ["notification_upgrade_finished_enabled"] = true,
        ["notification_ticket_office_full_enabled"] = true,
        ["notification_guild_contest_enabled"] = true,
        ["notification_event_supplier_enabled"] = true,
        ["notification_pma_time_enabled"] = true,
        ["notification_pma_task_enabled"] = true,
        ["auto_light_mode"] = true,
        ["placement_zoom_strength"] = options.AutoZoom ? "low" : "disabled",
    };

    [UserRecord("settings")]
    public JsonObject Read(Player player) => player.Get<PlayerSettings>().Values;

    /// <summary>
    /// The object sent takes the place of the whole stored one, without merging, so a key that the
    /// client leaves out is missing from the next Read.
    /// </summary>
    [Command]
    public void SaveSettings(Player player, JsonObject settings) => player.Get<PlayerSettings>().Values = settings;
}
