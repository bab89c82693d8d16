/*
 * Binds a toggle to a setting by the name of its property, through reflection; Member must be set
 * before Setting is read or written.
 */
using System.Reflection;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>Switches one of the player's <see cref="ISettings"/>.</summary>
public sealed class SettingToggle : BaseSettingToggle
{
    private PropertyInfo member = null!;

    /// <summary>Its name there.</summary>
    public string Member
    {
        set => member = typeof(ISettings).GetProperty(value) ?? throw new ArgumentException($"There is no setting \"{value}\".");
    }

    protected override bool Setting
    {
        // The cast demands a bool property; another type throws here.
        get => (bool)member.GetValue(Settings)!;
        set => member.SetValue(Settings, value);
    }
}
