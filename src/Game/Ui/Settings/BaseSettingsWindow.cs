using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>The base of windows in which the player changes settings. They are kept when it closes.</summary>
public abstract class BaseSettingsWindow : BaseWindow
{
    protected ISettingsManager SettingsManager { get; private set; } = null!;

    protected override void registerServices()
    {
        base.registerServices();
        SettingsManager = Services.GetService<ISettingsManager>();
    }

    protected override void DeInit()
    {
        base.DeInit();
        // When the window itself is gone, so is the run, and there is nobody to keep anything.
        if (Object.Exists()) Keep();
    }

    protected virtual void Keep() => SettingsManager.SaveSettings(SettingsManager.Settings);
}
