/*
 * Fills the birth popup from the newborns it is given. One baby supplies the headline and the
 * level badge, then each pedestal in Places takes the baby with the same index or is hidden, and a
 * sound is played. The list must hold at least one baby and Places at least one pedestal, since
 * both are read at index 0.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Photos;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Kit.Entities;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Breeding.Births;

/// <summary>Shows the newborns, alive and happy. They are in the warehouse or with their parents by then.</summary>
public sealed class AnimalBornNotification : AbstractNotification<AnimalBornNotificationData>
{
    /// <summary>More babies than places aren't shown.</summary>
    public List<AnimalPedestal> Places { get; } = [];

    public Text OverheadText = null!;
    public SceneObject ShinyMark = null!, MultipleBirthText = null!;
    public LevelBadge LevelBadge = null!;

    [Operation]
    public void OnShareClicked() => PhotoShareUtil.ShareDirect();

    protected override void ProcessData(AnimalBornNotificationData data)
    {
        var babies = data.Babies;
        // A baby that isn't shiny is preferred: of one shiny and one plain, the badge describes
        // the plain one while ShinyMark still appears. If all are shiny, the first is taken.
        var headline = babies.FirstOrDefault(static baby => !baby.IsShiny) ?? babies[0];
        OverheadText.Content =
            Loca.Get("text_animal_born", "animalName", ProductUtils.GetTranslation($"product_{headline.TemplateId}"));
        (LevelBadge.Level, LevelBadge.IsShiny) = (headline.Level, headline.IsShiny);
        ShinyMark.ActiveSelf = babies.Any(static baby => baby.IsShiny);
        MultipleBirthText.ActiveSelf = babies.Count > 1;
        Places[0].IsOnlyOne = babies.Count == 1;
        // Three babies on two places leave the third out; one baby on two places hides the second
        // pedestal.
        foreach (var (place, pedestal) in Places.Index())
            if (place < babies.Count) Show(babies[place], pedestal);
            else pedestal.Hide();
        Services.GetService<ISoundManager>().PlaySound("animal_baby_born");
    }

    private void Show(AnimalBornData baby, AnimalPedestal pedestal)
    {
        var species = (VOAnimalTemplate)Services.GetService<IFactoryManager>().GetFactory<AnimalFactory>()!.GetTemplate(baby.TemplateId)!;
        var model = UIGameEntityRenderer.CreateSceneObject(
            GameEntityTypeZaz.ANIMALS, baby.TemplateId, AnimalGrowthModule.BabyState, baby.VariantId);
        pedestal.Show(
            model, species, baby.IsShiny, AnimalDataProvider.HappyAnimation, baby.IsShiny ? pedestal.BornShinyEffect : pedestal.BornEffect);
    }
}
