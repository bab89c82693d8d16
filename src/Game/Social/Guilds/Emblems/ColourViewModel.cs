using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>A colour to choose. The window around it is told by its operation "OnColourClicked".</summary>
public sealed class ColourViewModel : ViewModelBehavior
{
    public Switch Toggle = null!;
    public Wash ColourImagePrimary = null!;

    public VOColour? Colour
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            if (value is not null) ColourImagePrimary.Colour = value.Color;
        }
    }

    [Operation]
    public void OnClick()
    {
        Toggle.On = true;
        Object.Call("OnColourClicked", Colour);
    }
}
