using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Ui.Kit.Texts;

/// <summary>
/// Takes the words of the text on its object for a key, and shows what that stands for as soon as the texts are there. It is for labels
/// with values in them and for those that are made before the texts have come; all others say "key" in their file.
/// </summary>
public class LocalizedLabel : Component
{
    private string? key;

    public List<LocaParameter> Parameters { get; } = [];

    private Text Label => Object.Find<Text>()!;

    public void UpdateTranslation(string locaKey)
    {
        Label.Content = key = locaKey;
        Translate();
    }

    public void UpdateParams(string parameterKey, string value)
    {
        if (!Parameters.Exists(parameter => parameter.Key == parameterKey)) Parameters.Add(new() { Key = parameterKey });
        foreach (var parameter in Parameters)
            if (parameter.Key == parameterKey) parameter.DefaultValue = value;
        Translate();
    }

    protected override void OnCreate() => Translate();

    private void Translate()
    {
        var tokens = Parameters.DistinctBy(static given => given.Key)
            .ToDictionary(static given => given.Key, static given => given.DefaultValue);
        ServiceLocator.GetService<ILocalization>().GetStringLazyInit(key ??= Label.Content, words =>
        {
            if (!Destroyed) Label.Content = words;
        }, tokens);
    }
}
