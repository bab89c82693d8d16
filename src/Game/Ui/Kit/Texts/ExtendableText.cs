using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;

namespace Halvorn.Fennic.Ui.Kit.Texts;

/// <summary>A text that the <see cref="TextExtension"/>s on its object change before it is shown. The last one comes first.</summary>
public class ExtendableText : Text
{
    private readonly List<TextExtension> extensions = [];
    private Paragraph? built;

    /// <summary>As it was set, before any extension has changed it.</summary>
    public string Original { get; private set; } = "";

    public override string Content
    {
        get => base.Content;
        set
        {
            Original = value;
            base.Content = Extensions.Aggregate(value, (text, extension) => extension.OnBeforeChangedText(this, text));
        }
    }

    private IEnumerable<TextExtension> Extensions
    {
        get
        {
            extensions.RemoveAll(static extension => !extension.Exists());
            return extensions.AsEnumerable().Reverse();
        }
    }

    public void Register(TextExtension extension)
    {
        extensions.Add(extension);
        Content = Original;
    }

    public void UnRegister(TextExtension extension)
    {
        extensions.Remove(extension);
        Content = Original;
    }

    protected override void OnUpdate(float seconds)
    {
        base.OnUpdate(seconds);
        if (extensions is [] || Shown == built) return;
        built = Shown;
        foreach (var extension in Extensions) extension.OnAfterRebuiltText(this, Original);
    }
}
