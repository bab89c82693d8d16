using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Texts;

/// <summary>Changes what the <see cref="ExtendableText"/> of its object shows, or adds something to it.</summary>
public abstract class TextExtension : Component
{
    private ExtendableText? text;

    /// <returns>What is shown in place of the text so far.</returns>
    public abstract string OnBeforeChangedText(ExtendableText text, string soFar);

    /// <summary>The text has been laid out: <see cref="Halvorn.Engine.Canvas.Widgets.Text.Shown"/> tells what is where.</summary>
    /// <param name="original">As it was set, before any extension has changed it.</param>
    public abstract void OnAfterRebuiltText(ExtendableText text, string original);

    protected override void OnCreate()
    {
        text = Object.Find<ExtendableText>();
        text?.Register(this);
    }

    protected override void OnDestroy()
    {
        if (text.Exists()) text.UnRegister(this);
    }
}
