using Halvorn.Engine.Assets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Marvet.Languages;
using Marvet.Services.Core;
using Newtonsoft.Json;

namespace Marvet.Services.AccountDeletion;

/// <summary>
/// Lets players delete their account: tells them what that means, asks once more, and says how it ended. Each game does the deletion.
/// </summary>
public abstract class UserAccountDeletionService : Component, IService
{
    private const string OtherLanguages = "en";

    private UserAccountDeletionParentCanvas? canvas;

    /// <summary>The account is gone.</summary>
    public event Action? EventDeletionSuccessful;

    protected virtual bool IsPortalAccount => false;

    /// <summary>The player's language.</summary>
    protected virtual SystemLanguage CustomLanguageCode => World.System<Machine>().SystemLanguage;

    private LanguageEntry Texts
    {
        get
        {
            var entries = JsonConvert.DeserializeObject<List<LanguageEntry>>(BuiltIn.Text("account-deletion")!)!;
            var code = LanguageHelper.GetLanguageCode(CustomLanguageCode);
            return entries.Find(entry => entry.Langcode.Equals(code, StringComparison.OrdinalIgnoreCase))
                ?? entries.First(static entry => entry.Langcode == OtherLanguages);
        }
    }

    public void OpenDefaultPopup()
    {
        if (canvas.Exists()) return;
        var (texts, portal) = (Texts, IsPortalAccount);
        Show<UserAccountDeletionRequestPopup>().SetUp(
            texts.PopupHeaderText, portal ? texts.PortalPopupText : texts.DefaultPopupText, texts.ConfirmationText,
            portal ? texts.PortalButtonText : texts.DefaultButtonText, ForceCustomDeletion, Close);
    }

    /// <summary>Deletes the account, and ends in <see cref="DeletionSuccess"/> or <see cref="DeletionFailed"/>.</summary>
    protected abstract void ForceCustomDeletion();

    protected void DeletionSuccess()
    {
        ShowResult(Texts.DeletionSuccessfulText, OnFarewellRead);
        EventDeletionSuccessful?.Invoke();
    }

    protected void DeletionFailed(string error) => ShowResult(Texts.DeletionErrorText.Replace("{0}", error), Close);

    /// <summary>The player knows that his account is gone, and goes on.</summary>
    protected virtual void OnFarewellRead() => Close();

    /// <summary>Takes away whatever the player is asked or told.</summary>
    protected void Close()
    {
        if (canvas.Exists()) canvas.Object.Destroy();
    }

    private void ShowResult(string text, Action closed) => Show<UserAccountDeletionResultPopup>().SetUp(Texts.PopupHeaderText, text, closed);

    private T Show<T>() where T : Component
    {
        // The answer of the server may come when all of it has been taken away.
        if (!canvas.Exists())
            canvas = Template.Load("popups/UserAccountDeletionCanvas").Create(Object).Find<UserAccountDeletionParentCanvas>()!;
        return Template.Load($"popups/{typeof(T).Name}").Create(canvas.Container).Find<T>()!;
    }
}
