/*
 * Tests components that animate values of a material over time. The stage's frames have a fixed
 * length of a quarter second, so the expected values are exact. The tests also watch whose
 * material changes: an animator given a material works on that one, while one placed beside a
 * model gives the model its own copy and leaves the shared one alone.
 */
using System.Numerics;
using Halvorn.Engine.Rendering;
using Marvet.Packages.MaterialAnimations;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class MaterialAnimationsTests
{
    private readonly Stage stage = new();
    private readonly Material material = new("shared");

    /// <summary>
    /// The first frame shows the start value, so with four frames to a duration the end would come
    /// in the fifth. Once stays there, Loop is back at 0 instead, and Ping needs a second duration
    /// to return, which ends in the ninth frame.
    /// </summary>
    [Theory]
    [InlineData(AnimationType.Once, false, "0 0.25 0.5 0.75 1 1 1 1 1")]
    [InlineData(AnimationType.Once, true, "1 0.75 0.5 0.25 0 0 0 0 0")]
    [InlineData(AnimationType.Loop, false, "0 0.25 0.5 0.75 0 0.25 0.5 0.75 0")]
    [InlineData(AnimationType.Ping, false, "0 0.25 0.5 0.75 1 0.75 0.5 0.25 0")]
    public void A_number_follows_its_curve(AnimationType type, bool inverse, string values)
    {
        var finished = 0;
        var animator = new MaterialFloatAnimator
        {
            TheMaterial = material, Value = "_Glow", EndValue = 1, Duration = 1, TypeOfAnimation = type, PlayInverse = inverse,
        };
        animator.EventAnimationFinished += () => finished++;
        stage.World.Create("thing").Add(animator);

        var seen = new List<float>();
        for (var i = 0; i < 9; i++)
        {
            stage.Frame(0.25);
            seen.Add(material.Number("_Glow"));
        }
        // The invariant format keeps a decimal comma out of the comparison.
        Assert.Equal(values, string.Join(' ', seen.Select(value => FormattableString.Invariant($"{value}"))));
        // A loop has no end to report; the others report theirs once, though frames go on after
        // it.
        Assert.Equal(type is AnimationType.Loop ? 0 : 1, finished);

        // Removing the animator takes its value back, which shows best for Once, where the
        // material stood at 1.
        animator.Destroy();
        stage.Frame();
        Assert.Equal(0, material.Number("_Glow"));
    }

    [Fact]
    public void A_model_gets_a_material_of_its_own()
    {
        var thing = stage.World.Create("thing");
        var model = thing.Add(new ModelRenderer { Material = material });
        // With no duration and played in reverse, the end value is there at once, without a frame.
        thing.Add(new MaterialColorAnimator { Value = "_Color", EndValue = Vector4.One, Duration = 0, PlayInverse = true });
        Assert.NotSame(material, model.Material);
        Assert.Equal(Vector4.One, model.Material.Colour("_Color"));
        Assert.False(material.Has("_Color"));
    }

    [Fact]
    public void A_picture_drifts_on_one_model_and_rests_on_the_others()
    {
        material.Set(MaterialProperty.Picture, new Texture(2, 2) { Repeats = true });
        var sky = stage.World.Create("sky").Add(new ModelRenderer { Material = material });
        sky.Object.Add(new MaterialTextureOffset { Speed = new(1, 2), Duration = 4 });
        for (var i = 0; i < 5; i++) stage.Frame(0.25);
        // The first frame starts the clock, so five frames make one second: a quarter of the
        // duration, and a quarter of the speed (1, 2) is (0.25, 0.5).
        Assert.Equal((new Vector2(0.25f, 0.5f), Vector2.Zero), (sky.Material.PictureOffset, material.PictureOffset));
    }
}
