/*
 * Feeds one text field to two entry points: as a whole link to the deep link manager, or as a bare
 * id to the recruit manager. Either button then shows a notification and closes the panel.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.App.Links;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Social.Friends.Recruiting;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Acts as if the game had been opened by a link.</summary>
public sealed class DeepLinkDebugMode : AbstractDebugMode
{
    /// <summary>
    /// A pattern for the first button, in which the id is to be replaced. For the second button
    /// only the id may remain.
    /// </summary>
    private string textField = "zaz://recruit_friend/HereTheIDOfRecruitingPlayer?adjust_reftag=Rt7mWq2LbXn4P";

    public override string Name => "DeepLink";
    public override string Description => "Fake Deeplinks";
    public override int Priority => 9;

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        // The field returns the edited text, which has to be stored or typing would be lost at the
        // next drawing.
        textField = sketch.Field(textField, 460, lines: 3);
        if (sketch.Button("Fake getting DeepLink (the whole link with the ID in it)", style: DebugView.BUTTON_STYLE))
        {
            ProcessDeepLinkManager.Instance!.DebugDeepLinkActivated(textField);
            Tell("DeepLink bekommen");
        }
        if (sketch.Button("Send recruitSucess Command (only the ID)", style: DebugView.BUTTON_STYLE))
        {
            ServiceLocator.GetService<IRecruitManager>().DebugHandleRecruitment(textField);
            Tell("RecruitSucessCommand gesended");
        }
    }

    private void Tell(string what)
    {
        Bus.Show(new ShowPopupMessage(this, typeof(StandardNotification), null, new StandardNotificationData(false) { Content = what }));
        ClosePanel();
    }
}
