using Halvorn.Engine.Device;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Economy.BonusCodes;

/// <summary>Leads to a page on which codes are given away. Without a text that has its address, it is hidden.</summary>
public sealed class BonusCodeSocialMediaButton : ViewModelBehavior
{
    /// <summary>The text that is the page's address.</summary>
    public string LinkLocaKey { get; set; } = "";

    [Operation]
    public void OnClick() => World.System<Browser>().Open(Loca.Get(LinkLocaKey));

    protected override void OnAwake()
    {
        base.OnAwake();
        if (LinkLocaKey == "" || !Loca.Exists(LinkLocaKey)) Object.ActiveSelf = false;
    }
}
