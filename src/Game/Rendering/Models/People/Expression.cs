/*
 * Models the face's mouth and eyebrows for the mood of a person, as small shapes added to whatever
 * bone of the model is current. Add places everything from one point for the mouth, and its local
 * functions Line and Brows draw the strokes. Person calls it while the head's bone is open, so the
 * face moves with the head.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.People;

/// <summary>Gives a person's head the mouth and the eyebrows of a mood.</summary>
internal static class Expression
{
    private static readonly Paint Lips = 0xB9564C, Throat = 0x7A2E2A;

    public static void Add(ClayModel model, Person person, Vector3 head)
    {
        var mouth = head + new Vector3(0, -0.092f, 0.162f);
        switch (person.Mood)
        {
            case Mood.Happy:
                // The white ball lies 0.011 further out than the dark one; otherwise the open
                // mouth would swallow the teeth.
                model.Add(
                    Lathe.Ball(Throat, 0.04f, 14, 8).Scaled(1.1f, 0.68f, 0.3f).Turned(nod: 28).At(mouth),
                    Lathe.Ball(Palette.Snow, 0.034f, 10, 6).Scaled(1.1f, 0.26f, 0.3f).At(mouth + new Vector3(0, 0.016f, 0.011f)));
                Brows(inner: 19, outer: 17);
                break;
            case Mood.Surprised:
                model.Add(Lathe.Ball(Throat, 0.024f, 12, 8).Scaled(0.9f, 1.15f, 0.4f).Turned(nod: 28).At(mouth));
                Brows(inner: 22, outer: 20);
                break;
            case Mood.Thoughtful:
                Line(mouth + new Vector3(-0.012f, 0.004f, 0.003f), mouth + new Vector3(0.034f, 0.012f, 0.003f));
                Brows(inner: 15, outer: 17);
                break;
            case Mood.Worried:
                // Two strokes from one middle, each falling from 0.008 to -0.004 towards its side,
                // make corners that hang.
                foreach (var (_, x) in ClayModel.Sides)
                    Line(mouth + new Vector3(0, 0.008f, 0.005f), mouth + new Vector3(x * 0.028f, -0.004f, -0.003f));
                Brows(inner: 20, outer: 12);
                break;
            case Mood.Bashful:
                Features.Smile(model, Lips, mouth, 0.044f);
                Brows(inner: 19, outer: 14);
                break;
            // Friendly comes here and gets a wide smile but no eyebrows.
            default:
                Features.Smile(model, Lips, mouth + new Vector3(0, 0, 0.005f), 0.062f);
                break;
        }

        void Line(Vector3 from, Vector3 to) => model.Add(Lathe.Rod(Lips, from, to, 0.006f, 0.005f, 5));

        void Brows(float inner, float outer)
        {
            // 0.187 is just more than the head's radius of 0.185, so the rods lie on the skin.
            // Inner above outer, as 20 to 12 for Worried, lets the brows fall outwards.
            foreach (var (_, x) in ClayModel.Sides)
                model.Add(Lathe.Rod(
                    person.HairPaint, Features.OnBall(head, 0.187f, x * 14, inner), Features.OnBall(head, 0.187f, x * 33, outer), 0.008f,
                    0.006f, 5));
        }
    }
}
