using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Portal;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Texts;
using Marvet.Languages;
using Marvet.Services.AccountDeletion;

namespace Halvorn.Fennic.App.Users;

/// <summary>Lets the game's server delete the account.</summary>
public sealed class ZazUserAccountDeletionService : UserAccountDeletionService, IServiceLocatorListener
{
    /// <summary>Whoever plays has no account any more, though his zoo may still be there to look at.</summary>
    public bool AccountIsGone { get; private set; }

    protected override bool IsPortalAccount => PortalLoginData.Exists();

    protected override SystemLanguage CustomLanguageCode =>
        MarvetLanguageHelper.GetSystemLanguageForCode(ServiceLocator.GetService<ILocalization>().GetUserLanguage());

    private static UserService Server => ServiceLocator.GetService<UserService>();

    void IServiceLocatorListener.OnAllFennicServicesRegistered()
    {
        var bus = ServiceLocator.GetService<IMessageBus>();
        bus.Subscribe<DeInitializeApplicationMessage>(_ => Close());
        bus.Subscribe<UserLoggedInMessage>(_ => AccountIsGone = false);
    }

    protected override void ForceCustomDeletion() =>
        Server.DeleteOwnAccount(OnAnswer, error => DeletionFailed(error.Message ?? ""));

    /// <summary>Nothing that he does now would be kept. The server says so at once if it is asked who plays.</summary>
    protected override void OnFarewellRead()
    {
        base.OnFarewellRead();
        Server.GetUser();
    }

    private void OnAnswer(ZazUserAccountDeletionResponse response)
    {
        if (!response.Success)
        {
            DeletionFailed(Loca.Get("popup_portal_connection_error_content"));
            return;
        }
        // The portal account is gone too, and the next login would try it.
        PortalLoginData.Remove();
        AccountIsGone = true;
        DeletionSuccess();
    }
}
