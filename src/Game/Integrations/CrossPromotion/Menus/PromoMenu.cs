using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>Lists the games that bring a reward, under a few words from the publisher.</summary>
public sealed class PromoMenu : GamesMenu
{
    private readonly DescriptionTextList descriptionTextList = new();

    public Text PromoDescriptionText = null!;

    public override CrossPromotionMenuMode MenuMode => CrossPromotionMenuMode.PromoMenu;

    public override void ApplyJSONData(JSONDataList list)
    {
        base.ApplyJSONData(list);
        if (list == descriptionTextList) PromoDescriptionText.Content = descriptionTextList.TextFor(NumberOfInstallableGames);
        else BuildURLForJSONDataExtra();
    }

    /// <summary>Which of the texts fits may have changed, even if they have not.</summary>
    protected override void ProcessJSONData(JSONDataList list, string text)
    {
        if (list.Update(text) || list == descriptionTextList) ApplyJSONData(list);
    }

    protected override void Forget()
    {
        descriptionTextList.Forget();
        base.Forget();
    }

    private void BuildURLForJSONDataExtra() => DownloadJSONData(descriptionTextList, $"{BaseURL}{Language}/crosspromo?mode=lang");
}
