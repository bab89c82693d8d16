/*
 * Fills the menu from the guest's data provider when it opens, and again whenever an
 * NPCChangedMessage arrives, until cleanup ends the subscription.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Ui.Sprites;
using System.Globalization;
using System.Numerics;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>The menu of a guest: who he is.</summary>
public class NPCContextMenu : ParkObjectContextMenu
{
    public Text Level = null!;

    private NPCDataProvider guest = null!;

    public override void Init()
    {
        base.Init();
        guest = Entity.GetModule<NPCDataProvider>()!;
        guest.PlaySound();
        // Doesn't check which guest has changed; for another one, the same values are just shown
        // again.
        AddSubscribtionForCleanup(ServiceLocator.GetService<IMessageBus>().Subscribe<NPCChangedMessage>(_ => UpdateInfo()));
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        Name.Content = guest.ShownName;
        Level.Content = guest.Data.Level.ToString(CultureInfo.CurrentCulture);
        Icon.ShowIcon(guest.Product?.Skin);
    }

    /// <summary>
    /// Falls back to the base's point if there is no figure to aim at.
    /// </summary>
    protected override Vector3 GetFocusWorldPos() => MiddleOfFigure ?? base.GetFocusWorldPos();
}
