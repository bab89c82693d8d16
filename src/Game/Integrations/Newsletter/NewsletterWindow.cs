/*
 * Passes the typed address and the system language to the newsletter service, and shows one of two
 * scene objects when an answer comes. The answer arrives through the service's events and not as a
 * result of the call. registerServices has to have fetched the service before OnAwake subscribes
 * to it, and Dipose takes both handlers off again.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Integrations.Newsletter;

/// <summary>Asks for an address for the newsletter.</summary>
public sealed class NewsletterWindow : BaseWindow
{
    private NewsletterService newsletter = null!;

    public TextField Email = null!;
    public SceneObject Success = null!, Failure = null!;

    [Operation]
    public void OnEmailEntered() => newsletter.SubscribeToNewsletter(Email.Value, World.System<Machine>().SystemLanguage);

    protected override void registerServices()
    {
        base.registerServices();
        newsletter = Services.GetService<NewsletterService>();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        newsletter.OnSuccess += OnSuccess;
        newsletter.OnError += OnError;
    }

    protected override void Init()
    {
        base.Init();
        Success.ActiveSelf = Failure.ActiveSelf = false;
    }

    protected override void Dipose()
    {
        base.Dipose();
        // While a handler stays subscribed, the service's event keeps a reference to this window
        // and calls into it.
        newsletter.OnSuccess -= OnSuccess;
        newsletter.OnError -= OnError;
    }

    private void OnSuccess() => (Success.ActiveSelf, Failure.ActiveSelf) = (true, false);

    private void OnError(int code, string? reason) => (Success.ActiveSelf, Failure.ActiveSelf) = (false, true);
}
