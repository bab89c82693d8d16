using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Texts;

/// <summary>Has texts measured anew in each frame, for those whose room changes without their knowing. Others need none of it.</summary>
public sealed class TextFixer : Component
{
    public List<Text> Labels = [];

    protected override void OnUpdate(float seconds) => Labels.ForEach(static label => label.Relayout());
}
