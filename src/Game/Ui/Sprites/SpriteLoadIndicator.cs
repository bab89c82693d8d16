using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Rendering.Pictures;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.Sprites;

/// <summary>Stands in an image whose icon is still on its way, and puts it there when it comes.</summary>
internal sealed class SpriteLoadIndicator : ViewModelBehavior
{
    public required string SpriteName { get; init; }

    protected override void Init()
    {
        base.Init();
        ListenTo<SpriteAtlasLoadedMessage>(_ => Look());
        // It may have come while nobody looked.
        Look();
    }

    private void Look()
    {
        if (IconUtils.GetIcon(SpriteName) is not { } sprite) return;
        Object.Parent!.Find<Image>()!.Sprite = sprite;
        Object.Destroy();
    }
}
