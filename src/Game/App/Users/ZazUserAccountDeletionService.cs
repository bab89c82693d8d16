using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Fennic.App.Portal;
using Halvorn.Fennic.App.Texts;
using Marvet.Languages;
using Marvet.Services.AccountDeletion;

namespace Halvorn.Fennic.App.Users;

/// <summary>Lets the game's server delete the account.</summary>
public sealed class ZazUserAccountDeletionService : UserAccountDeletionService
{
    protected override bool IsPortalAccount => PortalLoginData.Exists();

    protected override SystemLanguage CustomLanguageCode =>
        MarvetLanguageHelper.GetSystemLanguageForCode(ServiceLocator.GetService<ILocalization>().GetUserLanguage());

    protected override void ForceCustomDeletion() =>
        ServiceLocator.GetService<UserService>().DeleteOwnAccount(OnAnswer, error => DeletionFailed(error.Message ?? ""));

    private void OnAnswer(ZazUserAccountDeletionResponse response)
    {
        if (!response.Success)
        {
            DeletionFailed(Loca.Get("popup_portal_connection_error_content"));
            return;
        }
        // The portal account is gone too, and the next login would try it.
        PortalLoginData.Remove();
        DeletionSuccess();
    }
}
