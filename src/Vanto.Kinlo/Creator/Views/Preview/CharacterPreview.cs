using VantoCore.Depth;
using VantoKinlo.Rigs;
using VantoKinlo.Utils;
using VantoNavigation;
using VantoPlayset.Rigs;
using VantoTouch;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>The character that the child sees: a living copy of the editing service's hidden rig, made anew after every edit.</summary>
public sealed class CharacterPreview : Component, ITransitionFocus
{
    [Authored] internal Camera? m_Camera;
    [Authored] internal Component? m_CharacterCreator;
    [Authored] internal WaypointMover? m_PositionMover;
    [Authored] internal Layer? m_Layer;
    [Authored] internal CharacterPreviewBehaviour? m_Behaviours;

    /// <summary>A new copy stands in place and is awake.</summary>
    public event Action<KinloCharacter>? NewCharacterPreview;

    /// <summary>The waypoints of the preview's mover.</summary>
    public enum Position { RightSide, Centre, LeftSide }

    /// <summary>The present copy.</summary>
    public KinloCharacter? PreviewCharacter { get => field.OrNull(); set; }

    /// <summary>What brings each copy to life.</summary>
    public CharacterPreviewBehaviour? Behaviours => m_Behaviours.OrNull();

    /// <summary>The camera that shows the preview.</summary>
    public Camera? Camera => m_Camera.OrNull();

    /// <summary>The layer that holds the copy.</summary>
    public Layer Layer => m_Layer ?? throw new InvalidOperationException($"{this} has no layer for its character.");

    /// <summary>What moves the preview between its places.</summary>
    public WaypointMover? PositionMover => m_PositionMover.OrNull();

    /// <summary>The editing service.</summary>
    public ICharacterCreator? CharacterCreator =>
        (m_CharacterCreator ??= this.GetInParents<ICharacterCreator>() as Component).As<ICharacterCreator>();

    /// <summary>Shows the copy.</summary>
    public void Show() => Layer.Object.SetActive(true);

    /// <summary>Hides the copy; new ones are made all the same.</summary>
    public void Hide() => Layer.Object.SetActive(false);

    /// <summary>Goes to the place that it has at the hub.</summary>
    public void MoveToRightSide(bool animated) => PositionMover?.MoveTo((int)Position.RightSide, animated);

    /// <summary>Goes to the middle.</summary>
    public void MoveToCentre(bool animated) => PositionMover?.MoveTo((int)Position.Centre, animated);

    /// <summary>Goes to the place that it has beside a step.</summary>
    public void MoveToLeftSide(bool animated) => PositionMover?.MoveTo((int)Position.LeftSide, animated);

    public Vector2 GetTransitionFocus() => PreviewCharacter?.GetInChildren<Face>() is { } face && Camera is { } camera
        ? camera.SceneToViewport(face.Transform.Position).XY()
        : new(0.5f);

    protected override void OnEnabled()
    {
        foreach (var area in Object.GetAllInChildren<TouchArea>(includeInactive: true)) area.Camera ??= Camera;
        if (CharacterCreator is not { } creator) return;
        if (creator.CharacterPreview is { } rig && rig.IsAlive()) MakeCopy(rig);
        creator.DidStartNewCharacter += OnDidStartNewCharacter;
        creator.CharacterPreviewGenerated += MakeCopy;
    }

    protected override void OnDisabled()
    {
        CharacterCreator?.DidStartNewCharacter -= OnDidStartNewCharacter;
        CharacterCreator?.CharacterPreviewGenerated -= MakeCopy;
        DestroyCopy();
    }

    private void OnDidStartNewCharacter(KinloCharacterDefinition definition) => DestroyCopy();

    private void MakeCopy(KinloCharacter character)
    {
        DestroyCopy();
        if (CharacterCreatorUtil.Duplicate(character.Object, Layer.Transform)?.Get<KinloCharacter>() is not { } copy) return;
        PreviewCharacter = copy;
        Behaviours?.AddBehaviours(copy);

        copy.Object.SetActive(false);
        copy.Object.SetLayer(Object.RenderLayer);
        copy.Object.GetOrAdd<Layer>();
        Cells.Put(copy.Object, Layer);
        copy.Object.SetActive(true);

        Behaviours?.OnNewPreviewCharacterReady(copy);
        NewCharacterPreview?.Invoke(copy);
    }

    private void DestroyCopy()
    {
        CharacterCreatorUtil.Destroy(PreviewCharacter?.Object);
        PreviewCharacter = null;
    }
}
