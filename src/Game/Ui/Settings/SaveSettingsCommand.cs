/*
 * Sends the whole settings object under the key "settings" and changes nothing locally, because
 * SettingsManager.SaveSettings has put the settings into effect before it executes this command.
 */
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>Keeps the settings in the player's account.</summary>
public sealed class SaveSettingsCommand : AbstractCommand, IUnasked
{
    private readonly ISettings settings;

    public SaveSettingsCommand(ISettings settings) => (this.settings, BatchCategory) = (settings, BatchType.Instant);

    public override string CommandName => "saveSettings";

    /// <summary>They apply already.</summary>
    protected override void ExecuteCommand() { }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("settings", settings);
}
