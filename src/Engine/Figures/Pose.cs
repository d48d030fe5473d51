namespace Zestova.Engine.Figures;

/// <summary>Where all parts of a figure stand at a moment: six values each.</summary>
internal sealed class Pose(int parts)
{
    public const int Properties = 6;

    public readonly float[] Values = new float[parts * Properties];

    /// <summary>From each part's own drawing to its place in the figure; see <see cref="Place(FigureSource)"/>.</summary>
    public readonly Matrix3x2[] Matrices = new Matrix3x2[parts];

    /// <summary>The figure at a time of a clip, or as it was drawn.</summary>
    public void Take(Clip? clip, float time)
    {
        for (var i = 0; i < Values.Length; i += Properties)
        {
            Values.AsSpan(i, 3).Clear();
            Values.AsSpan(i + 3, 3).Fill(1);
        }
        clip?.Apply(this, time);
    }

    public void CopyFrom(Pose other) => other.Values.CopyTo(Values, 0);

    public void Blend(Pose from, float part)
    {
        for (var i = 0; i < Values.Length; i++) Values[i] = from.Values[i] + ((Values[i] - from.Values[i]) * part);
    }

    /// <summary>Half way from another pose. What is seen at the end is seen already: of two faces, one would shine through the other.</summary>
    public void Halve(Pose from)
    {
        for (var i = 0; i < Values.Length; i++)
        {
            if (i % Properties != Properties - 1) Values[i] = (Values[i] + from.Values[i]) / 2;
        }
    }

    public float Opacity(int part) => Values[(part * Properties) + 5];

    /// <summary>Works out the matrices: a part moves with the one it hangs on.</summary>
    public void Place(FigureSource source)
    {
        Array.Clear(Matrices);
        for (var i = 0; i < Matrices.Length; i++) Place(source, i);
    }

    /// <summary>The corners of the rectangle around all parts seen, once the pose was placed. The first lies beyond the second where there are none.</summary>
    public (Vector2 Low, Vector2 High) Box(FigureSource source, in Matrix3x2 view)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < Matrices.Length; i++)
        {
            if (Opacity(i) <= 0.01f) continue;
            var box = source.Parts[i].Box;
            var matrix = Matrices[i] * view;
            foreach (var corner in (ReadOnlySpan<Vector2>)[
                new(box.Left, box.Top), new(box.Right, box.Top),
                new(box.Left, box.Bottom), new(box.Right, box.Bottom)])
            {
                var point = Vector2.Transform(corner, matrix);
                low = Vector2.Min(low, point);
                high = Vector2.Max(high, point);
            }
        }
        return (low, high);
    }

    private Matrix3x2 Place(FigureSource source, int i)
    {
        if (Matrices[i] != default) return Matrices[i];
        var v = Values.AsSpan(i * Properties, Properties);
        var pivot = source.Parts[i].Pivot;
        var local = Matrix3x2.CreateTranslation(-pivot) * Matrix3x2.CreateScale(v[3], v[4]) * Matrix3x2.CreateRotation(v[2] * MathF.PI / 180)
            * Matrix3x2.CreateTranslation(pivot.X + v[0], pivot.Y + v[1]);
        var parent = source.Parts[i].Parent;
        return Matrices[i] = parent < 0 ? local : local * Place(source, parent);
    }
}
