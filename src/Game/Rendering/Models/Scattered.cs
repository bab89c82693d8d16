/*
 * Maps the names of scattered things and scenery to the functions that build them. The table holds
 * functions and not models, so filling it builds nothing and a model is made when its entry is
 * called. Methods without parameters are listed directly; those that need a name and a paint are
 * wrapped in lambdas.
 */
using Halvorn.Engine.Modelling;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>What lies and grows about, in enclosures and outside, and what stands around parks.</summary>
internal static class Scattered
{
    /// <summary>
    /// Keys are matched exactly, case included. A name set twice in this initializer would not
    /// fail: the later entry would replace the earlier one.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Func<ClayModel>> Recipes = new Dictionary<string, Func<ClayModel>>
    {
        ["scatter_pebbles"] = Plants.Pebbles,
        ["scatter_rock"] = Plants.Rock,
        ["scatter_rock_sun"] = () => Plants.Rock("sunny rock", SunStone),
        ["scatter_rock_snow"] = () => Plants.Rock("snowy rock", Snow),
        ["scatter_bush"] = Plants.Bush,
        ["scatter_reeds"] = Plants.Reeds,
        ["scatter_bamboo"] = Plants.Bamboo,
        ["scatter_grass"] = () => Plants.Tuft("tuft of grass", Leaf),
        ["scatter_grass_dry"] = () => Plants.Tuft("dry tuft of grass", Sand),
        ["scatter_daisies"] = () => Plants.Daisies("daisies", Snow),
        ["scatter_poppies"] = () => Plants.Daisies("poppies", Coral),
        ["scatter_oak"] = Trees.Oak,
        ["scatter_birch"] = Trees.Birch,
        ["scatter_cherry"] = Trees.Cherry,
        ["scatter_fir"] = Trees.Fir,
        ["scatter_palm"] = Trees.Palm,
        ["scatter_acacia"] = Trees.Acacia,
        ["scenery_gate"] = Buildings.Gate,
        ["scenery_bunting"] = Props.Bunting,
        ["scenery_lamp"] = Props.Lamp,
        ["scenery_hedge"] = Plants.Hedge,
        ["scenery_signpost"] = Props.Signpost,
    };
}
