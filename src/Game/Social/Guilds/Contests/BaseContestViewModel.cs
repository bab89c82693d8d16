/*
 * Fills the card of a contest for the classes derived from it. They call ShowContest, which keeps
 * the contest, hides the card if there is none, and otherwise sets the border and passes an animal
 * contest on to ShowAnimals. That method can be overridden to show more.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>The base of the cards of contests. They show what is wanted, what can be won and how hard that is.</summary>
public abstract class BaseContestViewModel : ViewModelBehavior
{
    /// <summary>
    /// ShowContest picks by position, so the order must stay: easy, medium, then the rest.
    /// </summary>
    private static readonly string[] BorderTextures = ["trophy-bronze", "trophy-silver", "trophy"];

    public ProductImage ContestProduct = null!, RewardProduct = null!;
    public Text Title = null!;
    public List<Image> BorderImages { get; } = [];

    protected IGuildContest? Contest { get; private set; }
    protected IProductManager Products => field ??= Services.GetService<IProductManager>();

    public void SetBorderImage(Sprite? sprite)
    {
        foreach (var image in BorderImages) image.Sprite = sprite;
    }

    /// <param name="contest">None hides the card.</param>
    protected void ShowContest(IGuildContest? contest)
    {
        Contest = contest;
        Object.ActiveSelf = contest is not null;
        if (contest is null)
        {
            StopTimer();
            return;
        }
        // The difficulty is read from the template's id, in lower case: "easy" gives the bronze
        // border and "medium" the silver one. An id with neither gets the plain trophy, and one
        // with both would count as easy.
        SetBorderImage(IconUtils.GetIcon(BorderTextures[
            contest.TemplateId.Contains("easy", StringComparison.Ordinal) ? 0
            : contest.TemplateId.Contains("medium", StringComparison.Ordinal) ? 1 : 2]));
        if (contest is AnimalContest animals) ShowAnimals(animals);
    }

    protected virtual void ShowAnimals(AnimalContest contest)
    {
        ContestProduct.Product = contest.Product;
        RewardProduct.Product = Products.FindTemplate(contest.RewardProductId);
        Title.Content = Loca.Get("window_guild_contest_title", "product", contest.Product.Translation);
    }
}
