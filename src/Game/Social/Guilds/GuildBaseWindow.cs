using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>The base of the guilds' windows. They close when the player is no longer in the guild, whatever he was doing in them.</summary>
public abstract class GuildBaseWindow : BaseWindow
{
    protected override void Init()
    {
        base.Init();
        ListenTo<GuildLeftMessage>(OnGuildLeft);
    }

    /// <summary>The player goes on to another window of the guild. One that has to ask him first does it here.</summary>
    public virtual void LeaveFor(Action way) => way();

    protected virtual void OnGuildLeft(GuildLeftMessage message) => OnCloseClicked();

    /// <summary>The others want to know who writes to them. A player who takes no name has no use for the window.</summary>
    protected void RequireName()
    {
        if (Services.GetService<ISettingsManager>().Settings.UsernameValidated) return;
        Bus.Show(new AskForNameMessage(this, named =>
        {
            if (!named) OnCloseClicked();
        }));
    }
}
