namespace Nestwick.Studio;

public sealed partial class Drawing
{
    /// <summary>How much nearer than the one before each renderer of a rig lies, unless its author says otherwise.</summary>
    public const float UsualDepthStep = 0.001f;

    /// <summary>Lets an object show this as one mesh, its origin at the object's.</summary>
    public MeshRenderer ShowOn(SceneObject target) => MeshRenderer.AddTo(target, Mesh);

    /// <summary>Makes a child that shows this as one mesh. It lies where it was drawn, if the parent stands for the whole.</summary>
    public SceneObject AddTo(Transform parent, float z = 0f)
    {
        var child = new SceneObject(Name, parent) { Transform = { LocalPosition = Origin.WithZ(z) } };
        ShowOn(child);
        return child;
    }

    /// <summary>
    /// Like <see cref="AddTo"/>, but with an object for each named group, standing at its pivot; hidden groups are there, switched off.
    /// Depth keeps the order of painting. What a group paints over its own children becomes a child, "name-over", then "name-over-2".
    /// </summary>
    public DrawnRig AddRigTo(Transform parent, float z = 0f, float depthStep = UsualDepthStep)
    {
        var kept = Kept.Prepend(m_Group).ToList();
        var runs = Enumerable.Range(0, m_Shelf.Runs.Count)
            .Where(run => kept.Contains(Owner(run)) && m_Presence[Owner(run)] != Presence.Hollow).ToList();
        var objects = new Dictionary<string, SceneObject>();
        return new DrawnRig(Add(m_Group, Origin, parent, new Vector3(0f, 0f, -z)), objects);

        int Owner(int run) => m_Shelf.Runs[run].Group;

        SceneObject Add(int group, Vector2 origin, Transform holder, Vector3 holderPlace)
        {
            // A group lies at the depth of the first thing painted in it, and carries that thing if it is its own.
            var within = runs.FindAll(run => m_Shelf.Upwards(Owner(run)).Contains(group));
            var place = origin.WithZ(within.Count > 0 ? Depth(within[0]) : group == m_Group ? 0f : holderPlace.Z);
            var self = Child(m_Shelf.Groups[group].Name, holder, place - holderPlace);
            if (group != m_Group && m_Presence[group] == Presence.Hidden) self.SetActive(false);

            foreach (var inner in kept.Where(inner => m_Shelf.Groups[inner].Parent == group))
                Add(inner, Holds(inner, "pivot") ? ReadPoint(inner, "pivot") : origin, self.Transform, place);

            var over = 0;
            foreach (var run in within.Where(run => Owner(run) == group))
            {
                var target = run == within[0] ? self : Child(self.Name + NextSuffix(), self.Transform, new(0f, 0f, Depth(run) - place.Z));
                MeshRenderer.AddTo(target, m_Shelf.MeshOf([run], origin));
            }

            return self;

            string NextSuffix() => ++over == 1 ? "-over" : $"-over-{over}";
        }

        float Depth(int run) => -depthStep * runs.IndexOf(run);

        SceneObject Child(string name, Transform holder, Vector3 position) =>
            objects[name] = new SceneObject(name, holder) { Transform = { LocalPosition = position } };
    }
}
