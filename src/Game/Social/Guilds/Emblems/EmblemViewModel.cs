using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>Shows the emblem of any guild, wherever the file "windows/parts/emblem" is used.</summary>
public sealed class EmblemViewModel : ViewModelBehavior
{
    private const byte Faint = 77;

    public Image EmblemBaseBg = null!, EmblemBase = null!, EmblemIcon = null!, EmblemOverlay = null!;

    /// <summary>Without one, nothing is seen.</summary>
    public IEmblemInfo? Emblem
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            if (value is null) return;
            foreach (var (image, part) in Images.Zip(value.Parts()))
            {
                image.ShowEmblemPart(part.EmblemId);
                image.TakeColoursOf(part);
            }
        }
    }

    public bool Transparent
    {
        get;
        set
        {
            field = value;
            foreach (var image in Images) image.Colour = image.Colour.WithAlpha(value ? Faint : byte.MaxValue);
        }
    }

    private IEnumerable<Image> Images => [EmblemBaseBg, EmblemBase, EmblemIcon, EmblemOverlay];
}
