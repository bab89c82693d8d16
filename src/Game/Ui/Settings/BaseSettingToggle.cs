using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>Shows something that the player has set, and changes it. Whoever it belongs to keeps the settings.</summary>
public abstract class BaseSettingToggle : Toggle
{
    protected static ISettings Settings => ServiceLocator.GetService<ISettingsManager>().Settings;

    protected abstract bool Setting { get; set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        Changed += () => Setting = On;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Set(Setting);
    }
}
