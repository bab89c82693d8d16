using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.Integrations.CrossPromotion.WebPage;
using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations.CrossPromotion;

/// <summary>
/// Opens the page with the publisher's other games. It goes out of sight as soon as that doesn't work, until the menu shows it again.
/// </summary>
public sealed class CrossPromoButton : Component
{
    private CrossPromotion2Module? crossPromo;

    /// <summary>There is a game that the player has hardly seen yet.</summary>
    public SceneObject? SparkleEffect;

    [Operation]
    public void OpenCrossPromo()
    {
        SparkleEffect?.ActiveSelf = false;
        crossPromo?.Open();
    }

    protected override void OnEnable()
    {
        SparkleEffect?.ActiveSelf = false;
        crossPromo = ModuleManager.GetModule<CrossPromotion2Module>();
        // Where there is nothing to show a page with, the menu would bring back a button that does nothing.
        if (crossPromo is not { CanShowPages: true })
        {
            crossPromo = null;
            Object.ActiveSelf = false;
            return;
        }
        crossPromo.EventError += OnError;
        crossPromo.EventIsCrosspromotionActive += OnActive;
        crossPromo.EventNewAppAvailable += OnNewApp;
    }

    protected override void OnDisable()
    {
        if (crossPromo is null) return;
        crossPromo.EventError -= OnError;
        crossPromo.EventIsCrosspromotionActive -= OnActive;
        crossPromo.EventNewAppAvailable -= OnNewApp;
    }

    private void OnNewApp() => SparkleEffect?.ActiveSelf = true;

    private void OnActive(bool active) => Object.ActiveSelf = active;

    private void OnError(string text)
    {
        Object.ActiveSelf = false;
        ServiceLocator.GetService<ErrorLogger>().LogWarning($"[CrossPromo] {text}", "Warning");
    }
}
