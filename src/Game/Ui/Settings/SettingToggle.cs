using System.Reflection;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>Switches one of the player's <see cref="ISettings"/>.</summary>
public sealed class SettingToggle : Toggle
{
    private PropertyInfo setting = null!;

    /// <summary>The name of its member.</summary>
    public string Setting
    {
        set => setting = typeof(ISettings).GetProperty(value) ?? throw new ArgumentException($"There is no setting \"{value}\".");
    }

    private static ISettings Settings => ServiceLocator.GetService<ISettingsManager>().Settings;

    protected override void OnCreate()
    {
        base.OnCreate();
        Changed += () => setting.SetValue(Settings, On);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Set((bool)setting.GetValue(Settings)!);
    }
}
