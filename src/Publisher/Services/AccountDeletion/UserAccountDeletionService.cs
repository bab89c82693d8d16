using Halvorn.Engine.Assets;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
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
    private const int InFront = 900;

    private CanvasRoot? canvas;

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
            return entries.Find(entry => entry.Langcode.Equals(code, StringComparison.OrdinalIgnoreCase)) ?? entries[0];
        }
    }

    public void OpenDefaultPopup()
    {
        if (canvas.Exists()) return;
        canvas = World.Create("AccountDeletion").Add(new CanvasRoot { Order = InFront });
        canvas.Object.Create("Veil").Add(new Panel { Style = Theme.Panels.Veil, Edges = default });
        var (texts, portal) = (Texts, IsPortalAccount);
        Show<UserAccountDeletionRequestPopup>().SetUp(
            texts.PopupHeaderText, portal ? texts.PortalPopupText : texts.DefaultPopupText, texts.ConfirmationText,
            portal ? texts.PortalButtonText : texts.DefaultButtonText, ForceCustomDeletion, Close);
    }

    /// <summary>Deletes the account, and ends in <see cref="DeletionSuccess"/> or <see cref="DeletionFailed"/>.</summary>
    protected abstract void ForceCustomDeletion();

    protected void DeletionSuccess()
    {
        ShowResult(Texts.DeletionSuccessfulText);
        EventDeletionSuccessful?.Invoke();
    }

    protected void DeletionFailed(string error) => ShowResult(Texts.DeletionErrorText.Replace("{0}", error));

    private void ShowResult(string text) => Show<UserAccountDeletionResultPopup>().SetUp(Texts.PopupHeaderText, text, Close);

    private T Show<T>() where T : Component => Template.Load($"popups/{typeof(T).Name}").Create(canvas!.Object).Find<T>()!;

    private void Close() => canvas!.Object.Destroy();
}
