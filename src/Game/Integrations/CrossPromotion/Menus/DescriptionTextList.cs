namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>What the publisher says about his rewards. Only the first entry counts.</summary>
public sealed class DescriptionTextList : JSONDataList<DescriptionText>
{
    /// <param name="games">So many others bring or brought a reward.</param>
    public string TextFor(int games) =>
        Items is not [var words, ..] ? "" : games > 0 ? words.CrosspromoWelcome : words.CrosspromoEmpty;
}
