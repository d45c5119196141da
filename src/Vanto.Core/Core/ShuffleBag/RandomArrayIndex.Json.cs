namespace VantoUtils;

public sealed partial class RandomArrayIndex
{
    /// <summary>Restores a bag from its JSON text, repairing what is wrong in it.</summary>
    public static RandomArrayIndex FromJson(string text) => FromJson(PlainJson.Read<Json>(text));

    /// <summary>Restores a bag from its record, repairing what is wrong in it.</summary>
    public static RandomArrayIndex FromJson(Json json)
    {
        var bag = new RandomArrayIndex(0);
        if (json.indices is null) return bag;
        (bag.Indices, bag.CurrentIndex) = ([.. json.indices], json.current);
        bag.Validate();
        return bag;
    }

    /// <summary>The bag as a record of its own.</summary>
    public Json ToJson() => new() { current = CurrentIndex, indices = [.. Indices] };

    /// <summary>The bag as JSON text.</summary>
    public string ToJsonString(bool prettyPrint = false) => PlainJson.Write(ToJson(), prettyPrint);

    /// <summary>Replaces doubled and impossible indices by those that are missing, and brings the place into the list.</summary>
    public void Validate()
    {
        var seen = new bool[Count];
        for (var place = 0; place < Count; place++)
        {
            if (Indices[place] is >= 0 and var index && index < Count && !seen[index]) seen[index] = true;
            else Indices[place] = -1;
        }

        for (int place = 0, missing = -1; place < Count; place++)
        {
            if (Indices[place] < 0) Indices[place] = missing = Array.IndexOf(seen, false, missing + 1);
        }

        CurrentIndex = Maths.Clamp(CurrentIndex, 0, Count - 1);
    }

    /// <summary>The stored form of a bag.</summary>
    public struct Json
    {
        /// <summary>The place of the index that comes next.</summary>
        public int current;

        /// <summary>The order of the cycle.</summary>
        public int[]? indices;
    }
}
