using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>On a tab of the emblem editor: which kind of part that shows.</summary>
public sealed class EmblemNavBarTab : Component
{
    public EmblemPartType Type { get; set; }

    [Operation]
    public void OnValueChanged(bool on)
    {
        if (on) Object.Call("ShowTab", Type);
    }
}
