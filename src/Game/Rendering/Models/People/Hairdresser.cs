/*
 * Adds what a person has on the head to a model: hair first, then hat, beard, moustache and
 * glasses. Dress is the way in and expects the head's bone to be current, because shapes go to the
 * bone opened last. Hairstyles with loose parts open bones of their own and go back to the head
 * afterwards, which the hat and the rest rely on. Most shapes are placed through At and Ball,
 * which count from the middle of the head.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Fennic.Rendering.Models.People;

/// <summary>Puts onto a head what people have on it: hair, beard, glasses and hat. Places are seen from its middle.</summary>
internal sealed class Hairdresser(ClayModel model, Person person, Vector3 head)
{
    public void Dress()
    {
        AddHair(person.HairPaint.Sharp);
        AddHat(person.HatPaint);
        if (person.Beard is { } beard)
            Ball(0, -0.125f, 0.075f, 0.115f, beard.Sharp, new(0, 0.8f, 0))
                .Add(Features.Leaf(beard, At(0, -0.14f, 0.1f), At(0, -0.27f, 0.13f), 0.15f, Vector3.UnitZ, 0.6f, true, 8));
        // A beard brings a moustache of its own paint unless another is given, but a moustache
        // alone brings no beard.
        if ((person.Moustache ?? person.Beard) is { } moustache)
            foreach (var (_, x) in ClayModel.Sides)
                model.Add(Features.Leaf(
                    moustache, At(-x * 0.01f, -0.062f, 0.19f), At(x * 0.085f, -0.088f, 0.168f), 0.042f, Vector3.UnitZ, 0.6f, true));
        if (person.Glasses is { } glasses) AddGlasses(glasses);
    }

    private void AddHair(Paint hair)
    {
        // The head's radius is 0.185. The bald get a ball that ends below the crown, at 0.158 at
        // most, and shows only behind; the others get a cap that reaches 0.235 above the middle
        // but only 0.145 to the front, which leaves the face free.
        if (person.Hair == Hair.Bald) Ball(0, -0.02f, -0.05f, 0.178f, hair, new(0, 0.5f, 0));
        else Ball(0, 0.045f, -0.045f, 0.19f, hair);
        // The fringe across the forehead is left out under a hat, where it would poke through the
        // front.
        if (person is { Hat: Hat.None, Hair: not Hair.Bald })
            model.Limb(At(-0.10f, 0.135f, 0.085f), At(0.07f, 0.15f, 0.09f), 0.05f, 0.066f, hair, 0.03f);
        // Adds to the cap above. Short and Bald have no case, as they need nothing more. A case
        // that calls Bone must end with On("head"), or the hat would swing with the hair.
        switch (person.Hair)
        {
            case Hair.Bob:
                foreach (var (_, x) in ClayModel.Sides)
                    model.Limb(At(x * 0.13f, 0.05f, -0.03f), At(x * 0.155f, -0.12f, 0), 0.075f, 0.055f, hair, 0.03f);
                Ball(0, -0.07f, -0.09f, 0.14f, hair);
                break;
            case Hair.Long:
                model.Limb(At(0, 0, -0.09f), At(0, -0.21f, -0.09f), 0.16f, 0.12f, hair, 0.03f, new(0, 0, 0.8f));
                break;
            case Hair.Bun:
                Ball(0, 0.215f, -0.09f, 0.085f, hair);
                break;
            case Hair.Braid:
                // It lies over the shoulder, where one sees it from the front.
                model.Limb(At(0, 0, -0.09f), At(0.05f, -0.12f, -0.09f), 0.15f, 0.1f, hair, 0.03f)
                    .Bone("tail", "head", At(0.13f, -0.13f, -0.05f), loose: 0.15f);
                // Eleven balls along a curve, from behind the neck over the shoulder to the chest.
                for (var i = 0; i <= 10; i++)
                {
                    var (from, over, to, way) = (At(0.1f, -0.1f, -0.08f), At(0.2f, -0.18f, 0.08f), At(0.1f, -0.43f, 0.125f), i / 10f);
                    // Blending twice gives a quadratic curve that is drawn towards over without
                    // touching it: halfway, at 0.5, the strand is at x 0.15, though over lies at
                    // 0.2.
                    var strand = Vector3.Lerp(Vector3.Lerp(from, over, way), Vector3.Lerp(over, to, way), way);
                    // Even and odd balls step to opposite sides, which looks plaited, and the
                    // radius shrinks from 0.052 to 0.037 at the end.
                    model.Ball(strand + new Vector3(i % 2 == 0 ? 0.014f : -0.014f, 0, 0), 0.052f - 0.0015f * i, hair, 0.008f);
                }
                // The inner At finds the place on the head, the outer one moves the shape there.
                // The hair tie takes the hat's paint even if no hat is worn.
                model.Add(Lathe.Ball(person.HatPaint, 0.036f, 7, 4).At(At(0.1f, -0.47f, 0.125f)))
                    .Limb(At(0.1f, -0.49f, 0.125f), At(0.095f, -0.54f, 0.13f), 0.034f, 0.016f, hair, 0.008f).On("head");
                break;
            case Hair.Tower:
                for (var i = 0; i < 3; i++) Ball(0, 0.16f + 0.085f * i, -0.035f, 0.168f - 0.02f * i, hair, new(0, 0.6f, 0));
                Ball(0, 0.4f, -0.035f, 0.075f, hair);
                break;
            case Hair.Ponytail:
                model.Bone("tail", "head", At(0, 0.08f, -0.2f), loose: 0.45f)
                    .Limb(At(0, 0.08f, -0.22f), At(0.02f, -0.13f, -0.29f), 0.07f, 0.035f, hair, 0.03f).On("head");
                break;
            case Hair.Pigtails:
                // The side goes into the name, so that both tails have bones of their own and
                // swing apart.
                foreach (var (side, x) in ClayModel.Sides)
                    model.Bone("tail" + side, "head", At(x * 0.16f, 0.05f, -0.06f), loose: 0.4f)
                        .Limb(At(x * 0.19f, 0.05f, -0.06f), At(x * 0.27f, -0.11f, -0.06f), 0.06f, 0.032f, hair, 0.02f)
                        .Add(Lathe.Ball(person.HatPaint, 0.034f, 7, 4).At(At(x * 0.195f, 0.04f, -0.06f))).On("head");
                break;
            case Hair.Curly:
                for (var i = 0; i < 9; i++)
                {
                    // Nine curls, 40 degrees apart, take turns between a low and a high ring. As
                    // nine is odd, the last and the first are both low.
                    var curl = Features.OnBall(At(0, 0.03f, -0.04f), 0.17f, i * 40, i % 2 == 0 ? 8 : 48);
                    // Z counts from the model's origin here, since At has already added the head.
                    // This lifts the low curl at the very front, at about 0.14; its neighbours
                    // stay below the limit.
                    if (curl.Z > 0.12f) curl += new Vector3(0, 0.09f, -0.03f); // not over the eyes
                    model.Ball(curl, 0.078f, hair, 0.03f);
                }
                break;
        }
    }

    private void AddGlasses(Paint frame)
    {
        foreach (var (_, x) in ClayModel.Sides)
        {
            // The angles 24 and -1 are those at which Person sets the eyes, and the larger radius
            // holds the glass in front of them. Change both together.
            var middle = Features.OnBall(head, 0.212f, x * 24, -1);
            // Rim(8) is a full turn and falls on Rim(0), which closes the ring.
            for (var i = 0; i < 8; i++) Wire(Rim(i), Rim(i + 1));
            Wire(middle + new Vector3(x * 0.045f, 0.01f, -0.02f), At(x * 0.19f, 0.01f, 0.02f));

            Vector3 Rim(int i)
            {
                var (up, across) = MathF.SinCos(i * MathF.Tau / 8);
                // The part in Z bends the outer edge back around the face: on the side with x = 1,
                // across = 1 lies 0.4 * 0.052 = 0.021 further back than the middle.
                return middle + new Vector3(across * 0.92f, up, -x * across * 0.4f) * 0.052f;
            }
        }
        Wire(At(-0.035f, 0.008f, 0.208f), At(0.035f, 0.008f, 0.208f));

        void Wire(Vector3 from, Vector3 to) => model.Add(Lathe.Rod(frame, from, to, 0.008f, 0.008f, 3));
    }

    private void AddHat(Paint hat)
    {
        switch (person.Hat)
        {
            case Hat.Cap:
                Ball(0, 0.075f, -0.02f, 0.205f, hat.Sharp).Add(
                    Lathe.Post(hat.Times(0.9f), 0.13f, 0.025f, 12, 0.01f).Scaled(1, 1, 1.2f).Turned(nod: 10).At(At(0, 0.075f, 0.15f)));
                break;
            case Hat.SunHat or Hat.Ranger:
                // Brim, band and crown share one base height, and the outlines give radius and
                // height above it. The band's 0.212 is wider than the crown's 0.204, or it would
                // vanish inside. Sun hat and ranger's hat differ only in the band.
                Turn(0.085f, hat, new(0, 0), new(0.30f, -0.025f), new(0.315f, -0.01f), new(0.30f, 0.005f), new(0.18f, 0.025f));
                Turn(0.085f, person.Hat == Hat.Ranger ? Walnut : Coral, new(0.212f, 0.015f), new(0.202f, 0.055f));
                Turn(0.085f, hat, new(0.204f, 0.05f), new(0.19f, 0.12f), new(0.13f, 0.175f), new(0, 0.19f));
                break;
            case Hat.Bobble:
                Ball(0, 0.07f, -0.02f, 0.207f, hat.Sharp);
                Ball(0, 0.3f, -0.03f, 0.06f, Snow.Sharp);
                Turn(0.05f, hat.Times(1.15f), new(0.205f, 0), new(0.225f, 0.02f), new(0.222f, 0.06f), new(0.2f, 0.075f));
                break;
            case Hat.TopHat:
                Turn(0.135f, hat, new(0, 0), new(0.25f, -0.005f), new(0.255f, 0.01f), new(0.16f, 0.02f));
                Turn(0.135f, Coral, new(0.166f, 0.015f), new(0.163f, 0.06f));
                Turn(0.135f, hat, new(0.158f, 0.01f), new(0.165f, 0.24f), new(0.15f, 0.255f), new(0, 0.255f));
                break;
            case Hat.FennecEars:
                Turn(0.06f, hat, new(0.19f, 0.09f), new(0.2f, 0.1f), new(0.2f, 0.125f), new(0.19f, 0.135f));
                foreach (var (_, x) in ClayModel.Sides)
                {
                    // An ear is two flattened balls, the upper one smaller and further out.
                    Ball(x * 0.13f, 0.24f, 0, 0.07f, hat.Sharp, new(0, 0, 0.5f));
                    Ball(x * 0.155f, 0.33f, 0, 0.05f, hat.Sharp, new(0, 0, 0.5f));
                }
                break;
            case Hat.Beret:
                Ball(0.03f, 0.155f, -0.03f, 0.21f, hat.Sharp, new(0.12f, 0.42f, 0))
                    .Add(Lathe.Post(hat, 0.014f, 0.04f, 5).At(At(0.05f, 0.24f, -0.03f)));
                break;
            case Hat.Hood:
                Ball(0, 0.015f, -0.055f, 0.225f, hat.Sharp);
                // Twelve balls in an oval, 30 degrees apart, trim the opening around the face.
                for (var i = 0; i < 12; i++)
                {
                    var (y, x) = MathF.SinCos(i * MathF.Tau / 12);
                    Ball(x * 0.19f, y * 0.195f + 0.01f, 0.078f, 0.054f, Cream.Sharp);
                }
                break;
            case Hat.Helmet:
                Ball(0, 0.08f, -0.015f, 0.212f, hat.Shiny.Sharp);
                Turn(0.07f, hat.Times(0.9f).Shiny, new(0.2f, 0), new(0.235f, 0), new(0.235f, 0.018f), new(0.2f, 0.03f));
                break;
            case Hat.Penguin:
                Ball(0, 0.04f, -0.04f, 0.218f, hat.Sharp).Add(Lathe.Rod(Beak, At(0, 0.2f, 0.14f), At(0, 0.16f, 0.28f), 0.045f, 0.008f, 8));
                foreach (var (_, x) in ClayModel.Sides)
                    model.Add(
                        Lathe.Ball(Snow, 0.042f, 8, 5).At(At(x * 0.075f, 0.225f, 0.1f)),
                        Lathe.Ball(Ink, 0.02f, 6, 4).At(At(x * 0.075f, 0.232f, 0.137f)));
                break;
        }

        // Hats sit a little back on the head.
        void Turn(float height, Paint paint, params Vector2[] outline) =>
            model.Add(new Lathe(paint, 15, outline).Turned(nod: -11).At(At(0, height, 0)));
    }

    private Vector3 At(float x, float y, float z) => head + new Vector3(x, y, z);

    /// <summary>
    /// Blends softly into its surroundings by 0.015. What needs another blend, like the braid or
    /// the curls, calls the model directly.
    /// </summary>
    private ClayModel Ball(float x, float y, float z, float radius, Paint paint, Vector3 thin = default) =>
        model.Ball(At(x, y, z), radius, paint, 0.015f, thin);
}
