namespace VantoKinlo.Rigs.PostProcessors;

/// <summary>A component of a rig that has work to do once all parts are in place.</summary>
public interface IKinloCharacterFactoryPostProcessor
{
    /// <summary>Runs at the end of each assembly and retrofit, whether the rig is switched on or not.</summary>
    void OnAssemblyWillComplete(KinloCharacter character);
}
